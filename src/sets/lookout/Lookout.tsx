import { ref, Sprite } from '@/engine';
import { WarningMark } from '@/level/kit/actors/warning';
import { Retort } from '@/level/kit/speech/Retort';
import { SpeechBubble } from '@/level/kit/speech/words';
import { Figure } from '@/level/kit/things/Figure';
import { Prop } from '@/level/kit/things/Prop';
import { GROUND_Y } from '@/level/measures';

/** Pixels from the line to the tower, and from the ground to its floor. */
const TOWER = { away: 345, floor: 128 };

/** A one-eyed furball on a tower, and the line at `x` that he watches. `CC_nodeMonsterEye` is there to be touched. */
export const Lookout = ({ x }: { x: number }) => {
  const at = { x: x + TOWER.away, y: GROUND_Y + TOWER.floor };
  return (
    <>
      <Prop picture="2d/game/lookout/tower" x={at.x} />
      <node name="CC_nodeGaze" x={x} y={GROUND_Y} width={330} height={232} anchorX={0} anchorY={0}>
        <Sprite path="2d/game/lookout/gaze" sizeMode="custom" />
      </node>
      <Prop name="CC_nodeCheckLine" picture="2d/game/lookout/line" x={x}>
        <Retort line="一过线就会被看见" by={ref('CC_nodeRole')} />
      </Prop>
      <node name="CC_nodeMonster" {...at} width={150} height={160} anchorY={0}>
        <Figure name="CC_nodeMonsterSpine" who="cyclops" y={0} scale={1.9} facesLeft />
        <node name="CC_nodeMonsterEye" x={-13} y={102} width={100} height={100} />
      </node>
      <SpeechBubble x={at.x - 100} y={at.y + 105} text="?" after={1.2} side="right" cornered />
      {/* On the side where he doesn't speak. */}
      <WarningMark x={at.x + 115} y={at.y + 85} />
    </>
  );
};
