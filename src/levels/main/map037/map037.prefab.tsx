import { ref, Skeleton } from '@/engine';
import {
  AnswersTry,
  Ground,
  Hero,
  Key,
  Level,
  LockedExit,
  Plant,
  Retort,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { BackDoor, Hut, SideDoor } from '@/sets/hut';
import { BigMouth } from './map037.aside';
import { SwingDoor } from './SwingDoor';

/** So near to the hut that whoever leaves it on the left is gone. */
const ESCAPE_X = -275;
const KEY_X = 208;
/** Pixels; who runs off the roof beside the cornered thief, and doesn't stop, has the key. */
const KEY_REACH = 62;

const Thief = () => (
  <node name="CC_nodeMonster" x={-50} y={-70} scaleX={-1} width={70} height={70}>
    <node y={-35} scaleX={-0.95} scaleY={0.95}>
      <Skeleton path="skeleton/thief" animation="idle" />
    </node>
    <AnswersTry />
    <Retort line="手指可抓不住我~" />
  </node>
);

export const map037 = (
  <Level name="map037" entry={false} place="night">
    <Title name="LabelDesc" text="抓住小偷" y={170} />
    <Ground />
    <Plant kind="little05" x={300} />
    <LockedExit x={400} />
    <BackDoor x={ESCAPE_X} />
    <Hut />
    <Thief />
    <Key x={KEY_X} y={-88} reach={KEY_REACH} />
    {(['Left', 'Right'] as const).map((side) => (
      <SideDoor side={side}>
        <SwingDoor runner={ref('CC_nodeMonster')} />
      </SideDoor>
    ))}
    <node name="CC_nodePos1" x={-250} />
    <SpeechBubble x={ESCAPE_X + 10} y={20} />
    <SpeechBubble name="taunt" x={KEY_X + 10} y={-22} />
    <Hero x={-420} />
    <BigMouth />
    <node name="CC_nodeKeyParent1" />
  </Level>
);
