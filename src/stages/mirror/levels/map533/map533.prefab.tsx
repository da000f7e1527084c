import { GameMsgIds } from '@/level/GameMsgIds';
import { CardView, Hero, Plant, Title, Trigger } from '@/level/kit';
import { BalloonPot, DanglingKey, SpikePit } from '@/sets/danglingKey';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Riches } from './map533.aside';

/** Wider than any leap of his own. */
const PIT = { from: -140, to: 220 };

export const map533 = (
  <MirrorLevel name="map533" place="forest">
    <Title text="富贵险中求" x={270} y={165} />
    <SpikePit {...PIT} />
    <Riches x={-70} />
    <Plant kind="mushroom" x={-180} retort={'再往右一步，\n你就富贵了'} />
    <Plant kind="tree" x={295} />
    <DanglingKey x={(PIT.from + PIT.to) / 2} doorX={420} />
    <BalloonPot x={-260} />
    <Trigger name="brink" x={PIT.from - 30} y={-80} height={80} msgId={GameMsgIds.map2} />
    <Hero x={-370} />
    <CardView />
  </MirrorLevel>
);
