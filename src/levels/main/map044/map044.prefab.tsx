/*
 * Places the lookout at -90 between the hero's start at -350 and the exit at 430, so there is no
 * way around it. The crates share the parent CC_nodeBoxs, through which the aside and the pounce
 * reach them. CC_nodeBoxItems starts empty and is handed to spillCrate when a crate breaks.
 */
import { CardView, ExitDoor, Ground, Hero, Level, Plant, SmashCrate, Title } from '@/level/kit';
import { Lookout } from '@/sets/lookout';
import { Watchman } from './map044.aside';

export const map044 = (
  <Level name="map044" place="forest">
    <Title text="别被发现" x={-90} y={185} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="mushroom" x={-270} />
    <ExitDoor x={430} />
    <Lookout x={-90} />
    <Hero x={-350} />
    {/* He walks behind them, as if that were of any use. */}
    <node name="CC_nodeBoxs">
      <SmashCrate x={-185} />
      <SmashCrate x={-10} size="big" />
      <SmashCrate x={86} />
    </node>
    <node name="CC_nodeBoxItems" />
    <Watchman />
    <CardView above={150} width={760} />
  </Level>
);
