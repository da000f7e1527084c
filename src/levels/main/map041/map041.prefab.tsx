/*
 * Lays out the sea level from two heights. The sunbeams and the sea are tied to SURFACE, the kelp,
 * coral, ground and exit to BED, which leaves 85 + 150 = 235 pixels of water between them. The
 * hero starts at y 500, far above the surface, and the plays wait 1.5 seconds before their first
 * input.
 */
import {
  AnswersTry,
  Cat,
  ExitDoor,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  Title,
  Walls,
} from '@/level/kit';
import { Float, Kelp, Ocean } from '@/sets/swim';
import { EndlessSea } from './map041.aside';

/**
 * The sunbeams hang down from it by their top edge (anchorY 1). One play expects him within 10
 * pixels of y 55 after he has come up, so that number has to follow a change here.
 */
const SURFACE = 85;
/** The pads lie in the sand, and nothing that swims is behind them. */
const BED = -150;
/** Pixels that a swimmer's arms reach beyond his body. */
const STROKE = 44;

export const map041 = (
  <Level name="map041" place="sea" entry={false} cat={false} open>
    <Walls inset={STROKE} />
    <Title text="漂洋过海" y={210} />
    <Picture path="2d/game/ocean/sunbeams" y={SURFACE} anchorY={1} />
    <Kelp x={-190} y={BED} />
    <Kelp x={70} y={BED} scale={0.7} />
    <Kelp x={290} y={BED} scale={1.1} />
    <Picture path="2d/game/ocean/fish" x={-120} y={-20}>
      <Lively bob={8} sway={3} />
      <AnswersTry />
      <Retort line={'还是下面\n凉快~'} />
    </Picture>
    <Ground y={BED} place="underwater" />
    <Prop picture="2d/game/ocean/coral" x={-70} y={BED} />
    <ExitDoor x={180} y={BED}>
      <Retort line={'咕噜咕噜……\n我在水底呢'} />
    </ExitDoor>
    <Ocean y={SURFACE}>
      <Float kind="lifebelt" x={-130} retort={'我只管浮，\n不管沉'}>
        <Cat x={0} y={4} />
      </Float>
      <Float kind="duck" x={150} retort={['嘎！', '我潜过水，\n屁股朝天那种']} />
      <Float kind="buoy" x={400} retort={'此处水深：\n一扇门'} />
    </Ocean>
    <Hero x={-320} y={500} />
    <EndlessSea />
  </Level>
);
