import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { EntryDoor } from '@/level/kit/doors/EntryDoor';
import { ExitDoor } from '@/level/kit/doors/ExitDoor';
import { Ground } from '@/level/kit/ground/Ground';
import { Pit } from '@/level/kit/ground/Pit';
import { Retort } from '@/level/kit/speech/Retort';
import { Figure } from '@/level/kit/things/Figure';
import { Picture } from '@/level/kit/things/Picture';
import { DEPTH, FAR, GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** The road is wider than one green is long, and begins at the door: whoever sets out is on it, and minds the light. */
const KERB = { left: -420, right: 256 };
/** Where the traffic light hangs on the lowest screen. */
export const SIGNAL = { x: 110, y: 170 };

const Road = () => (
  <node
    name="road"
    x={KERB.left}
    y={GROUND_Y}
    width={KERB.right - KERB.left}
    height={DEPTH}
    anchorX={0}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/game/crossing/crossing" type="tiled" />
  </node>
);

/** The traffic light; its children lie over the lamps. */
export const Signal = ({ children }: { children?: PrefabChild }) => (
  <node name="CC_LT_nodeSignal" {...SIGNAL} width={110} height={280}>
    <Picture name="bg" path="2d/game/crossing/signal" y={60}>
      <AnswersTry />
    </Picture>
    <Picture name="CC_nodeSignalRed" path="2d/game/crossing/lampRed" y={36} />
    <Picture name="CC_nodeSignalWhite" path="2d/game/crossing/lampWhite" y={-27} />
    <Picture name="CC_nodeSignalGreen" path="2d/game/crossing/lampGreen" y={-90} />
    {children}
  </node>
);

/** A road between two pavements, with the way in on one and the guard and the exit on the other. Children lie on the road. */
export const Crossing = ({ children }: { children?: PrefabChild }) => (
  <>
    <Pit from={-FAR} to={KERB.right} />
    <node name="CC_nodeGrouds">
      <Ground to={KERB.left} />
      <EntryDoor x={-462} />
      <Road />
      {children}
    </node>
    <Ground name="CC_nodeEndGroud" from={KERB.right} />
    <ExitDoor x={430} />
    <Figure name="CC_nodeGuard" who="guard" x={315} facesLeft>
      <Retort line={['执勤呢，\n别闹！', '别看我，\n看灯！']} />
    </Figure>
  </>
);
