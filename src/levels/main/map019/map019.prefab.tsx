import { ref } from '@/engine';
import {
  BESIDE_EXIT,
  CameraFollow,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Title,
} from '@/level/kit';
import { EncoreCourse } from '@/sets/encore';
import { FansCheer } from './map019.aside';

export const map019 = (
  <Level name="map019" place="snow">
    <Title text="一次不够，再来一次！" x={-190} y={160} />
    <CameraFollow axis="y" offset={-120} />
    <Ground />
    <EncoreCourse />
    <ExitDoor x={400} />
    <Hero x={-220} bJumpOne={false} />
    <FansCheer />
    <LastWord line={'门还没看清，\n再来一次？'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
