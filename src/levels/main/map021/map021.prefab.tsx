import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  AnswersTry,
  Cloud,
  ExitDoor,
  FAR,
  Ground,
  Hero,
  Level,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { Lift } from './Lift';

/** One screen up. */
const UP = 576;
const LIFT_X = 250;

/** Far enough to the left to come down past the buttons, not under them. */
const DOOR = { x: 232, y: UP + 20 };

const Sky = ({ picture, y }: { picture: string; y: number }) => (
  <node y={y} width={3 * 1280} height={768}>
    <Sprite path={picture} type="tiled" />
  </node>
);

/** What is pulled at by whoever wants the door to come down. */
const Heaven = () => (
  <node name="heaven" y={130} width={2 * FAR} height={320} zIndex={-90}>
    <AnswersTry />
    <Retort line={['天拽不下来，\n只能我上去', '上面有门，\n下面有我……']} by={ref('CC_nodeRole')} />
  </node>
);

/** The floor of the upper picture, without a hole from edge to edge. */
const CloudBank = () => (
  <node
    name="CC_nodeNet"
    width={2 * FAR}
    height={60}
    anchorY={1}
    active={false}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <node y={22} width={2 * FAR} height={400} anchorY={1}>
      <Sprite path="2d/map021/cloudBank" type="tiled" />
    </node>
  </node>
);

export const map021 = (
  <Level name="map021" cat={false}>
    <node name="sky" zIndex={-95}>
      <Sky picture="2d/game/bg/meadow" y={0} />
      <Sky picture="2d/game/bg/high" y={767} />
    </node>
    <Heaven />
    <Title text="门在上面">
      <Retort line={['再往上！\n我只是标题', '这个“门”是字，\n进不去~']} />
    </Title>
    <Ground />
    <Plant
      kind="sunflower"
      x={-450}
      retort={['太阳也在上面，\n我脖子都酸了', '我长了一夏天，\n也没够着']}
    />
    <Lift x={LIFT_X}>
      <Retort
        line={['在18楼呢，\n慢慢等吧……', '催也没用，\n它一层一层来']}
        by={ref('CC_nodeRole')}
      />
    </Lift>
    <CloudBank />
    <Cloud {...DOOR} width={260} />
    <ExitDoor {...DOOR}>
      <Retort line={'都上来了，\n还客气什么？'} />
    </ExitDoor>
    <Hero x={-250} bJumpOne={false} />
  </Level>
);
