/*
 * Checks what a level derives from its pieces, by instantiating it and reading the positions of
 * children by name, and then runs a hero between walls while the window changes shape.
 */
import { expect, test } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { instantiate, type PrefabElement } from '@/engine';
import { Ground, Hero, Level, Platform, Walls } from '.';

const placesOf = (level: PrefabElement, name: string) =>
  instantiate(level)
    .children.filter((child) => child.name === name)
    .map(({ x, y }) => [x, y]);

test('a gap in the ground becomes a pit, a joint or a ledge over it does not, nor a gap over open water', () => {
  const ground = [
    <Ground from={100} to={300} y={-60} />,
    <Ground to={-100} />,
    <Ground from={-400} to={-300} y={0} />,
    <Ground from={300} flush />,
    <Platform x={0} y={50} />,
  ];
  // Only the gap from -100 to 100 counts, so its pit lies at x 0, though the pieces aren't listed
  // from left to right.
  expect(placesOf(<Level name="a">{ground}</Level>, 'pit')).toEqual([[0, -142]]);
  const coast = (
    <Level name="b" place="coast">
      {ground}
    </Level>
  );
  expect(placesOf(coast, 'pit')).toEqual([]);
});

test('the entry stands behind the hero, on whichever side he begins', () => {
  const entryOf = (x: number, entry?: false) =>
    placesOf(
      <Level name="a" entry={entry}>
        <Hero x={x} y={40} />
      </Level>,
      'doorFalse',
    );
  // The door is 72 farther out than the hero, 300 + 72 = 372, and takes his y.
  expect([entryOf(-300), entryOf(300), entryOf(0, false)]).toEqual([[[-372, 40]], [[372, 40]], []]);
});

test('a window of another shape moves nobody, not even who stands at its edge', async () => {
  const { hero, resize, wait } = await tryOut(<Walls />);
  const places = [];
  for (const x of [-450, 0, 450]) {
    hero.x = x;
    for (const [width, height] of [
      [844, 390],
      [390, 844],
      [1024, 576],
    ]) {
      resize(width, height);
      await wait(0.5);
      // He isn't put back between shapes, so a small push from each would add up.
      places.push(Math.round(hero.x - x));
    }
  }
  expect(places).toEqual(places.map(() => 0));
});
