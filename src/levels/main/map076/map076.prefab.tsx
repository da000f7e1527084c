import { Label, ref } from '@/engine';
import {
  ButtBox,
  Deadly,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  Lively,
  LockedExit,
  Picture,
  Pit,
  Prop,
  Retort,
  SmashCrate,
  Title,
} from '@/level/kit';
import { CELL, HALF, Rows } from './Rows';

const BOX_X = -275;

/** It says without a word what one may do with it, and had better not. */
const LabelledCrate = (at: { x: number; y?: number }) => (
  <SmashCrate {...at}>
    <Picture path="2d/map076/label" x={1} y={36} angle={-4} />
  </SmashCrate>
);

export const map076 = (
  <Level name="map076" place="space" entry={false}>
    <Prop picture="2d/map076/well" />
    <Title text="俄罗斯方块" y={250} fontSize={44} />
    <Pit from={-HALF} to={HALF} />
    <Ground name="CC_nodeGroudCenter" from={-HALF} to={HALF} flush />
    <Ground name="CC_nodeGroud" to={-HALF} flush />
    <Ground from={HALF} flush />
    <Deadly y={GROUND_Y - 260} width={2 * HALF} height={40} harm="fall" />
    <LockedExit x={440}>
      <Retort line={'没钥匙？\n那就卡着吧~'} />
    </LockedExit>
    <Key x={-1.5 * CELL} y={GROUND_Y + CELL} />
    <Rows />
    <ButtBox x={BOX_X} />
    <node name="CC_nodeNext" x={BOX_X} y={72}>
      <Label text={'最后\n一块'} fontSize={26} lineHeight={30} />
      <Lively bob={3} />
    </node>
    <LabelledCrate x={-455} />
    <LabelledCrate x={296} y={GROUND_Y + 73} />
    <LabelledCrate x={256} />
    <LabelledCrate x={336} />
    <LastWord
      line={'合群的都消失了，\n还好我是圆的'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-378} />
  </Level>
);
