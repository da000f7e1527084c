import { Sprite } from '@/engine';
import { AnswersTry, ExitDoor, Ground, Hero, Level, Lively, Prop, Title } from '@/level/kit';
import { Float, Kelp, Ocean } from '@/sets/swim';

const SURFACE = 85;
/** The pads lie in the sand, and nothing that swims is behind them. */
const BED = -150;

export const map041 = (
  <Level name="map041" place="sea" entry={false} cat={false}>
    <Title text="漂洋过海" y={210} />
    <node y={SURFACE} anchorY={1}>
      <Sprite path="2d/game/ocean/sunbeams" />
    </node>
    <node x={-120} y={-20}>
      <Sprite path="2d/game/ocean/fish" />
      <Lively bob={8} sway={3} />
      <AnswersTry />
    </node>
    <Kelp x={-190} y={BED} />
    <Kelp x={70} y={BED} scale={0.7} />
    <Kelp x={290} y={BED} scale={1.1} />
    <Ground y={BED} place="underwater" />
    <Prop picture="2d/game/ocean/coral" x={-70} y={BED} />
    <ExitDoor x={180} y={BED} />
    <Ocean y={SURFACE}>
      <Float kind="lifebelt" x={-130} />
      <Float kind="duck" x={150} />
      <Float kind="buoy" x={400} />
    </Ocean>
    <Hero x={-320} y={500} />
  </Level>
);
