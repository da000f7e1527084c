import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';
import { Flicker } from '@/level/motion/Flicker';
import { LoopSound } from '@/shell/sound/LoopSound';
import { Pulse } from './Pulse';

const DIN_SOUND = 117;
/** Pixels to the left of its source: where the hero can't bear it any more, and where it is solid. */
const ZONE = 190;
const WALL = 95;
const HEIGHT = 640;

interface NoiseProps {
  x: number;
  /** Heard when the hero comes into `CC_nodeVoice`, and when he leaves it. */
  msgIdIn?: GameMsgIds;
  msgIdOut?: GameMsgIds;
}

/** A din that comes from `x`. */
export const Noise = ({ x, msgIdIn = GameMsgIds.map1, msgIdOut = GameMsgIds.map2 }: NoiseProps) => (
  <>
    <node name="CC_nodeWall" x={x - WALL} y={GROUND_Y} width={70} height={HEIGHT} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <node width={70} height={HEIGHT} anchorY={0}>
        <Sprite path="2d/game/noise/wall" type="tiled" />
        <Flicker every={0.1} />
      </node>
    </node>
    <node name="CC_nodeVoice" x={x} y={GROUND_Y}>
      <RigidBody type="static" />
      <BoxCollider width={ZONE} height={HEIGHT} offsetX={-ZONE / 2} offsetY={HEIGHT / 2} sensor />
      <GameBodyMsg2 msgIdIn={msgIdIn} msgIdOut={msgIdOut} />
      <LoopSound soundId={DIN_SOUND} />
      <node name="CC_nodeWaves" x={-40} y={88}>
        <Pulse reach={ZONE - 20} />
        {[0, 1, 2, 3].map(() => (
          <Picture path="2d/game/noise/wave" />
        ))}
      </node>
    </node>
  </>
);
