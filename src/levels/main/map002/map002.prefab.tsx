import { Crate, ExitDoor, Ground, Hedge, Hero, Level, Plant, Retort, Title } from '@/level/kit';

/** Higher than he jumps, lower than he jumps from the crate. */
const LEDGE_Y = 70;
/** At the foot of the ledge, where a springboard would be. */
const MUSHROOM_X = 130;

export const map002 = (
  <Level name="map002" place="spring">
    <Title text="想办法跳上去" x={-110} />
    <Plant
      name="CC_nodeTree"
      kind="treeBlossom"
      x={5}
      retort={['别爬，我怕痒！', '苹果树是我表哥', '我只掉花瓣~']}
    />
    <Ground />
    <Plant
      name="CC_nodeMushroom"
      kind="mushroom"
      x={MUSHROOM_X}
      scale={1.5}
      retort={['光戳不弹，\n得用脚！', '真的，\n我们家祖传弹簧']}
    />
    <Ground name="ledge" from={190} y={LEDGE_Y} />
    <Plant
      kind="bushBerries"
      x={410}
      y={LEDGE_Y}
      retort={['果子熟了，\n上来才有得吃~', '隔空摘果？\n你手真长']}
    />
    <Hedge retort={['翻什么呢？\n我这儿没弹簧', '别翻了，\n就几片叶子~']} />
    <Crate x={-270} push>
      <Retort line={['手指可推不动我', '让他来推嘛！']} />
    </Crate>
    <ExitDoor x={255} y={LEDGE_Y}>
      <Retort line={['你上来，我就开', '别拽！\n门把手松了', '垫高点，\n再来敲门~']} />
    </ExitDoor>
    <Hero x={-80} />
  </Level>
);
