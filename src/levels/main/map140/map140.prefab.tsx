import { Label, ref } from '@/engine';
import {
  ActionButton,
  CameraFollow,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  OnBone,
  Picture,
  Plant,
  Prop,
  Retort,
  Sea,
  Shark,
  Sign,
  SpeechBubble,
  Walls,
} from '@/level/kit';
import { Float, Mushroom, Weapon, ZipLine } from './course';
import { Patrol } from './Patrol';

/** The two stretches of water; only the zip line crosses the second. */
const POOL = { from: 85, to: 780 };
const STRAIT = { from: 1060, to: 2070 };
const SEA_X = (POOL.from + STRAIT.to) / 2;

const Hunter = ({ name, from, to }: { name: string; from: number; to: number }) => (
  <node name={name} x={(from + to) / 2 - SEA_X}>
    <Patrol from={from - SEA_X} to={to - SEA_X} />
    <Shark />
  </node>
);

export const map140 = (
  <Level name="map140" title="勇敢向前冲" place="sea" mirrored open entry={false} cat={false}>
    <node name="CC_nodeCamera">
      <CameraFollow max={3500} />
    </node>
    <Walls end={3200} />
    {[235, 435, 635].map((x) => (
      <Float x={x} />
    ))}
    <Sea x={SEA_X} y={GROUND_Y - 28}>
      <Hunter name="CC_nodeShark1" {...POOL} />
      <Hunter name="CC_nodeShark2" {...STRAIT} />
    </Sea>
    <Ground to={POOL.from} />
    <Ground from={POOL.to} to={STRAIT.from} />
    <Ground from={STRAIT.to} to={3600} />
    <Prop picture="2d/map140/camera" x={-470}>
      <Retort line={'在拍我？\n这边脸好看'} by={ref('CC_nodeRole')} />
    </Prop>
    <Figure name="CC_nodeNpc" who="customer" x={-300} facesLeft>
      <Retort line="那蘑菇，谁碰谁变小" />
      <Picture path="2d/part/10007" y={12}>
        <OnBone />
      </Picture>
    </Figure>
    <Sign x={-195} text="缩小菇" />
    <Plant kind="palm" x={2140} />
    <Picture path="2d/map140/arch" x={2720} y={GROUND_Y} anchorY={0}>
      <node y={299}>
        <Label text="终极擂台" fontSize={36} />
      </node>
    </Picture>
    <ZipLine />
    <Weapon number={1} x={40} />
    <Weapon number={2} x={435} />
    <Weapon number={3} x={850} />
    <ExitDoor x={2840} />
    <Figure name="CC_nodeMonster" who="muscle" x={2660} scale={1.25} facesLeft>
      <SpeechBubble x={0} y={120} side="right" />
      <Retort line="我就是块头大！" by={ref('CC_nodeBubble')} />
    </Figure>
    <Hero x={-390} />
    <node name="CC_nodeProps">
      <Mushroom x={-120} />
      <Mushroom x={2280} />
    </node>
    <ActionButton text="拾取" />
    <LastWord
      line={'别走！等我\n长回来再打！'}
      by={ref('CC_nodeMonster')}
      how={{ toThe: 'left' }}
    />
  </Level>
);
