/*
 * Lays out the scene: the hero starts on the left, the monster stands before the exit, and two
 * crates lie between them. The full stop is a child of the bubble and so moves along with it.
 * CC_nodeBoxItems starts empty and receives what spills from the crates.
 */
import { ref } from '@/engine';
import {
  BESIDE_EXIT,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Prop,
  Retort,
  SmashCrate,
} from '@/level/kit';
import { WishBubble, Wisher } from '@/sets/wish';
import { ThrowsItBack } from './map038.aside';

/** Small as it is in the sentence, and as large as a thumb to the touch. */
const FullStop = () => (
  <node name="CC_nodeCircle" x={18} y={-6} width={76} height={76}>
    <Picture path="2d/map038/circle" />
    <Retort line={'别硬拽呀！\n话都扯歪了'} by={ref('CC_nodeMonster')} />
  </node>
);

/**
 * The play scripts look up nodes by these names, so a renamed node breaks them.
 */
export const map038 = (
  <Level name="map038" title="帮助毛球怪" place="farm">
    <Ground name="CC_nodeGroud" />
    <Prop picture="fence" x={-230} />
    <Prop picture="fence" x={-102} />
    <Plant kind="little05" x={140} />
    <ExitDoor x={440} />
    <Wisher x={285} />
    {[-120, 30].map((x) => (
      <SmashCrate x={x} />
    ))}
    <Hero x={-350} />
    <WishBubble x={-40}>
      <FullStop />
    </WishBubble>
    <node name="CC_nodeBoxItems" />
    <ThrowsItBack />
    <LastWord
      line={'他吃了句号，\n话就停不下来了'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
