import { CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import {
  AnswersTry,
  Cat,
  ENTRY_HEIGHT,
  EntryDoor,
  ExitDoor,
  FlipBook,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Plant,
  Retort,
} from '@/level/kit';

const TREE_X = -70;
const ENTRY_X = -352;

/** Falls out of the crown when somebody shakes the tree. Its node is large enough for a thumb. */
const Apple = () => (
  <node name="CC_nodeApple" width={64} height={64} active={false}>
    <RigidBody linearDamping={0.4} angularDamping={1.5} />
    <CircleCollider radius={15} density={0.1} restitution={0.45} />
    <node width={34} height={34}>
      <Sprite path="2d/game/common/apple" sizeMode="custom" />
    </node>
  </node>
);

/** The tree has legs, and shows them only when he doesn't look. */
const Runner = () => (
  <node name="CC_nodeRunner" y={-2} width={100} height={166} anchorY={0} active={false}>
    <node>
      <Picture path="2d/map001/treeRuns1" anchorY={0} />
      <Picture path="2d/map001/treeRuns2" anchorY={0} />
      <FlipBook every={0.11} />
    </node>
    <AnswersTry />
    <Retort line="嘘——" by={ref('CC_nodeTree')} />
  </node>
);

export const map001 = (
  <Level name="map001" title="进门就过关了！" entry={false} cat={false}>
    <Ground />
    <EntryDoor x={ENTRY_X}>
      <Retort line={['里面没人！', '都说了没人！', '……也没有门']} />
    </EntryDoor>
    <Cat x={ENTRY_X} y={GROUND_Y + ENTRY_HEIGHT} />
    <Plant
      name="CC_nodeTree"
      kind="tree"
      x={TREE_X}
      retort={['我只是棵树', '好啦好啦，\n给你个苹果', '没有了！\n真没有了！']}
    >
      <Runner />
    </Plant>
    <Apple />
    <Plant
      kind="sunflower"
      x={-450}
      retort={['太阳请假了，\n我只好看门~', '阿——嚏！\n花粉过敏……']}
    />
    <ExitDoor x={300}>
      <Retort line={['别戳，走进来', '门铃坏了，\n直接进', '……叮咚！\n行了吧？进来！']} />
    </ExitDoor>
    <Hero x={-280} />
  </Level>
);
