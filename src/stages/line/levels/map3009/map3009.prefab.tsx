/*
 * Builds a stage where an egg must get from a stone on a high ledge, over the sea, to a door on
 * the beach at the left. Its two hints belong together: the first stroke is a bridge from the step
 * down to the beach, the second a short slanting one that falls by the stone to push the egg off.
 */
import { ExitDoor, Ground, Plant, Retort, Sea } from '@/level/kit';
import { Crag, Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';
import { Parcel } from './map3009.aside';

const TOP = -30;
/**
 * It is 60 below the ledge and juts out to its left, so a bridge's upper end can rest here.
 */
const STEP = -90;
/** Height of the stone under the egg: the end of a bridge that lies at its foot is no higher. */
const SLAB = 18;
const BEACH = -185;

export const map3009 = (
  <LineStage name="map3009" title="可以多画几笔哦~" place="sunset" pits={false} cat={[-480, BEACH]}>
    <Sea y={-225} sharks={[-140, 10, 470]} />
    <Ground
      from={100}
      to={230}
      y={STEP}
      bends={[
        [100, -12],
        [190, 14],
      ]}
    />
    <Ground
      from={190}
      to={390}
      y={TOP}
      bends={[
        [190, -14],
        [232, 0],
      ]}
    />
    <Crag
      stone="brown"
      points={[
        [226, TOP - 4],
        [228, TOP + SLAB],
        [300, TOP + SLAB],
        [306, TOP - 4],
      ]}
    />
    <Ground name="CC_nodeGroud" to={-220} y={BEACH} />
    <Plant
      kind="palm"
      x={-490}
      y={BEACH}
      scale={1.1}
      retort={['别摇，椰子没熟~', '我够不着他，\n不然早推了！']}
    />
    <ExitDoor x={-380} y={BEACH}>
      <Retort line={['没锁，让他滚进来~', '他躺着不动，\n我急也没用！']} />
    </ExitDoor>
    <Ufo x={246} y={94} />
    <Egg friction={0.05} />
    <Parcel />
    <Hint
      first={[
        [164, -62],
        [-280, -160],
      ]}
      second={[
        [240, 144],
        [340, 24],
      ]}
    />
  </LineStage>
);
