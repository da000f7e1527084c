/*
 * Walks a hero between two stocked spots and checks what he carries off and whether the button
 * still shows, each visit building on what the earlier ones took.
 */
import { expect, test } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { ActionButton, ActionPad, carriedBy } from '@/level/kit';
import { buy, openShop, Spot, Ware } from '.';

test('a shop offers the first spot that has something, and only to empty hands', async () => {
  const { level, hero, find, wait, tap } = await tryOut(
    ...['left', 'right'].map((name, i) => (
      <Spot name={name} x={100 * i}>
        <Ware name={`${name}Ware`} picture="2d/game/common/coin" />
      </Spot>
    )),
    <ActionButton />,
  );
  const button = level.getComponentInChildren(ActionPad)!;
  openShop(button, { spots: [find('left'), find('right')], take: (ware) => buy(hero, ware) });
  const visit = async (x: number) => {
    hero.x = x;
    await wait(0.4);
    if (button.shown) await tap(button.node);
    await wait(0.4);
    const bought = carriedBy(hero);
    const seen = [bought?.name, button.shown];
    // Empties his hands, or the next visit would be offered nothing.
    bought?.destroy();
    return seen;
  };
  expect(await visit(-60)).toEqual([undefined, false]);
  // The spots, 100 wide at 0 and 100, meet at 50, so the earlier one counts.
  expect(await visit(50)).toEqual(['leftWare', false]);
  // Only the emptied left spot is in reach.
  expect(await visit(0)).toEqual([undefined, false]);
  expect(await visit(50)).toEqual(['rightWare', false]);
});
