import { BoxCollider, color, ref, Sprite } from '@/engine';
import { GamePassword1 } from '@/level/components/GamePassword1';
import { GamePasswordGroup } from '@/level/components/GamePasswordGroup';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/measures';
import { TapMsg } from '@/level/touch/TapMsg';
import { ExitDoor } from './ExitDoor';

interface CodeDoorProps {
  x: number;
  /** Names of the `CodeBlock`s that tell the code, in its order. */
  blocks: readonly string[];
}

/** An exit with a keypad: whoever touches the one or taps the other is asked for the code. */
export const CodeDoor = ({ x, blocks }: CodeDoorProps) => (
  <>
    <node name="passwordGroup">
      <GamePasswordGroup
        passwords={blocks.map((name) => ref(name, GamePassword1))}
        exit={ref('CC_nodeDoorEnd', BoxCollider)}
      />
    </node>
    <node name="keypad" x={x - 90} y={GROUND_Y - 4} width={70} height={110} anchorY={0}>
      <node width={10} height={60} anchorY={0} color={color('#3d5a80')}>
        <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      </node>
      <node y={76}>
        <Sprite path="2d/game/common/keypadSmall" />
      </node>
      <TapMsg msgId={GameMsgIds.passwordDialog} />
    </node>
    <ExitDoor x={x} msgId={GameMsgIds.passwordDialog} />
  </>
);
