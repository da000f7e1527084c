import { type PrefabChild, Sprite } from '@/engine';
import { Ground } from '@/level/kit/ground/Ground';
import { Sky } from '@/level/kit/place/Backdrop';
import { type PlaceName, placeOf } from '@/level/kit/place/places';

/** Pixels of one tile. */
export const TILE = 1280;
/** In front of the clouds, and of the mirror world's glass, which dyes the backdrop only. */
const SCENERY_Z = -89;

interface EndlessGroundProps {
  place?: PlaceName;
  /** Scenery of one tile, which the hero passes again and again. */
  children?: PrefabChild;
}

/** Backdrop and ground without an end, for levels on `EndlessLevel`. */
export const EndlessGround = ({ place = 'meadow', children }: EndlessGroundProps) => (
  <>
    <Sky place={place} zIndex={-96} />
    <node name="CC_nodeLoop" zIndex={-95}>
      {[1, 2, 3].map((i) => (
        <node name={`CC_nodeLoopBg${i}`} x={TILE * (i - 2)}>
          <node width={TILE + 2} height={768}>
            <Sprite path={`2d/game/bg/${placeOf(place).backdrop ?? 'meadow'}`} sizeMode="custom" />
          </node>
        </node>
      ))}
    </node>
    <node name="CC_nodeLoopScenery" zIndex={SCENERY_Z}>
      {[1, 2, 3].map((i) => (
        <node x={TILE * (i - 2)}>{children}</node>
      ))}
    </node>
    <node name="loopGround" zIndex={-85}>
      {[1, 2, 3].map((i) => (
        <Ground
          name={`CC_nodeLoopGround${i}`}
          from={TILE * (i - 2.5)}
          to={TILE * (i - 1.5)}
          place={place}
          flush
        />
      ))}
    </node>
  </>
);
