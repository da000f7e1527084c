import { ProgressBar, ref, Sprite } from '@/engine';
import { HeroBody, Picture, Title } from '@/level/kit';
import { Pad } from '@/level/kit/pads';
import { GameHero1 } from './GameHero1';

/** The hero of a `ChargeClimb`, with his bar and his pads. */
export const ChargingHero = ({ x }: { x: number }) => (
  <>
    <Picture name="chargeBar" path="2d/game/common/chargeBar" scale={1.2}>
      <node name="chargeFill">
        <Sprite path="2d/game/common/chargeFill" type="filled" fillType="vertical" />
      </node>
      <ProgressBar bar={ref('chargeFill', Sprite)} />
    </Picture>
    <HeroBody x={x}>
      <GameHero1 progressBar={ref('chargeBar', ProgressBar)} />
    </HeroBody>
    <Pad move="left" />
    <Pad move="right" />
    <Pad move="jump" />
  </>
);

/** Tells how he jumps. */
export const ChargeTitle = () => (
  <Title text={'长按跳跃键可蓄力！\n起跳时按住方向键控制方向！'} x={-130} y={176} fontSize={38} />
);
