import { ref } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Picture,
  Plant,
  Retort,
  Sign,
  Title,
} from '@/level/kit';
import { CopycatMonster, FakeDoor } from '@/sets/copycat';
import { MirrorLevel } from '@/stages/mirror/kit';

/** It is up for a moment only, so its mark is easy to hit. */
const Warning = () => (
  <Picture name="CC_nodeWarning" path="2d/map547/sign" x={250} y={95} scale={0}>
    <node name="CC_nodeGanTanHao" y={-10} width={130} height={140}>
      <Picture path="2d/map547/mark" />
    </node>
  </Picture>
);

/** It lies in the sand. */
const Word = () => (
  <node name="CC_nodeLabel" x={-60} y={GROUND_Y + 28} width={120} height={70} angle={-6}>
    <Title name="word" text="武装" y={0} />
  </node>
);

const Glove = ({ name }: { name: string }) => (
  <Picture name={name} path="2d/game/common/glove" anchorX={0.3} active={false}>
    <AnswersTry />
    <Retort line={'别拽，\n拽不长的！'} by={ref('CC_nodeRole')} />
  </Picture>
);

export const map547 = (
  <MirrorLevel name="map547" place="desert" entry={false}>
    <Title text="直面危险">
      <Retort line={'直面可以，\n手太短可不行'} by={ref('CC_nodeRole')} />
    </Title>
    <Ground name="CC_nodeGroud" />
    <Plant kind="cactus" x={474} scale={0.6} retort={'我只扎人，\n不打怪'} />
    <Sign x={230} look="signDanger">
      <Retort line={'这块是画死的，\n抠不下来'} by={ref('CC_nodeRole')} />
    </Sign>
    <ExitDoor x={390} />
    <FakeDoor x={-425} />
    <Word />
    <CopycatMonster />
    <Hero x={-300} aniNode={ref('CC_nodeRole')} />
    <Warning />
    <Picture name="CC_nodeQiuBang" path="2d/map547/bat" anchorX={0.15} active={false} />
    <Glove name="CC_nodeQuanTaoL" />
    <Glove name="CC_nodeQuanTaoR" />
  </MirrorLevel>
);
