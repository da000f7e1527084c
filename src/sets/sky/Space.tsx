import { ref, ScreenFixed, Sprite } from '@/engine';
import { FillsFrame } from '@/level/scene/FillsFrame';
import { SkyCamera } from './SkyCamera';
import { Aloft, Gull, Plane } from './sights';

/** What he passes on his way up: the picture, pixels from the middle, and the height. */
const SIGHTS = [
  ['2d/game/bg/cloud3', -320, 620],
  ['2d/game/bg/cloud1', 200, 1150],
  ['2d/game/bg/cloud2', 120, 1950],
  ['2d/game/space/rocket', -340, 2600],
  ['2d/game/space/satellite', 240, 3250],
  ['2d/game/bg/moon', -380, 3850],
  ['2d/game/space/planet', -160, 4300],
  ['2d/game/space/alien', 280, 4480],
] as const;

/** The sky above a level in the place `high`, up into space, with the camera that follows the hero there. */
export const Space = ({ x = 0 }) => (
  <>
    <node name="CC_nodeNight" zIndex={-85} opacity={0}>
      <ScreenFixed />
      <FillsFrame />
      <Sprite path="2d/game/space/night" />
    </node>
    <node name="sights" x={x}>
      {SIGHTS.map(([path, x, y]) => (
        <Aloft path={path} x={x} y={y} />
      ))}
      <Gull x={160} y={800} />
      <Plane x={-430} y={1550} />
    </node>
    <SkyCamera night={ref('CC_nodeNight')} />
  </>
);
