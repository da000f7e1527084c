/*
 * Places three blocks, a door that asks for their code, and a heart whose line hints at another
 * number.
 */
import { ref } from '@/engine';
import {
  BESIDE_EXIT,
  CodeBlock,
  CodeDoor,
  Ground,
  Hero,
  Item,
  LastWord,
  Level,
  Plant,
  Retort,
  Title,
} from '@/level/kit';

/**
 * Feeds both the blocks and the door, which gets only the names, in this order. The play has 5, 2,
 * 1 written out for its jumps and its typing, so a changed digit must be changed there too.
 */
const BLOCKS = [
  { name: 'password1', digit: 5, x: -250 },
  { name: 'password2', digit: 2, x: -130 },
  { name: 'password3', digit: 1, x: -10 },
];

export const map006 = (
  <Level name="map006" place="spring">
    <Title text="密码是？" x={-290} y={165} />
    <Ground />
    <Plant kind="rose" x={130} />
    <Plant kind="tulip" x={370} />
    {BLOCKS.map((block) => (
      <CodeBlock {...block}>
        <Retort line={'叮当……\n里面有金币！'} by={ref('CC_nodeRole')} />
      </CodeBlock>
    ))}
    <CodeDoor x={280} blocks={BLOCKS.map(({ name }) => name)} />
    <Item picture="2d/game/effect/heart" x={280} y={70}>
      <Retort line={'一颗心……\n难道是520？'} by={ref('CC_nodeRole')} />
    </Item>
    <Hero x={-400} />
    <LastWord
      line={'别人都520，\n就你多爱1点~'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
