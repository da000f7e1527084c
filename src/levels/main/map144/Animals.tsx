import { Component, jumpTo, type Node } from '@/engine';
import {
  type CutScene,
  cutScene,
  type Line,
  overlaps,
  Picture,
  say,
  startOver,
  wobble,
} from '@/level/kit';
import { KeepersNiche, Niche } from './Niche';

/** From left to right; `place` is his in the code, from 1. */
const ANIMALS = [
  { name: 'rabbit', place: 2, likes: 'carrot', wakes: '哇，好亮！', refuses: '兔子不吃这个' },
  { name: 'cat', place: 3, likes: 'fish', wakes: '喵！晃眼！', refuses: '喵？拿走！' },
  { name: 'monkey', place: 1, likes: 'banana', wakes: '谁开的灯？', refuses: '你耍猴呢？' },
];
const SEAT_Y = 14;
const FOREHEAD = { x: 0, y: 30 };

/**
 * The keepers of the vault sit in the dark until somebody brings them light. They have something to say to all that is
 * offered to them.
 */
export class Animals extends Component {
  /** One speaks at a time. */
  private _words: CutScene | null = null;

  /** Food has been let go outside the boxes, maybe before somebody's nose. */
  offer(food: Node): void {
    const away = ({ name }: { name: string }) =>
      Math.abs(this._head(name).worldPosition.x - food.worldPosition.x);
    const [{ name, likes, refuses }] = [...ANIMALS].sort((a, b) => away(a) - away(b));
    if (!overlaps(food, this._head(name))) return;
    const answer = food.name === likes ? '我只吃框里的' : refuses;
    this._say(name, this._isSeen(name) ? answer : '闻着香，看不见');
  }

  /** The boxes are full: all hop for joy, or the first who is served wrongly complains. */
  judge(served: Node[]): void {
    const wronged = ANIMALS.find(({ place, likes }) => served[place - 1].name !== likes);
    if (wronged) {
      this._say(wronged.name, wronged.refuses);
      return;
    }
    this._say('cat', '开饭！开门！');
    for (const { name } of ANIMALS) {
      const head = this._head(name);
      this._nicheOf(name).light();
      head.runAction(jumpTo(2, head.x, SEAT_Y, 16, 5));
    }
  }

  /** Something has burnt that nobody can be served any more. */
  mourn(food: Node): void {
    const owner = ANIMALS.find(({ likes }) => likes === food.name);
    if (owner) this._say(owner.name, startOver('我的菜！重来吧'));
  }

  /** The torch lights the lamps that it passes. */
  feelTorch(torch: Node): void {
    for (const { name, wakes } of ANIMALS) {
      if (this._isSeen(name) || !overlaps(this._nicheOf(name).node, torch)) continue;
      this._nicheOf(name).light();
      this._say(name, wakes);
    }
  }

  private _head(name: string): Node {
    return this.node.find(name)!;
  }

  private _nicheOf(name: string): Niche {
    return this._head(name).parent!.getComponent(Niche)!;
  }

  private _isSeen(name: string): boolean {
    return this._nicheOf(name).isLit;
  }

  private _say(name: string, line: Line): void {
    wobble(this._head(name), null);
    this._words?.stop();
    this._words = cutScene(this.node, say(this._head(name), line, { hold: 1.4, at: FOREHEAD }));
  }
}

export const Mural = ({ x, y }: { x: number; y: number }) => (
  <Picture name="CC_nodeMural" path="2d/map144/mural" x={x} y={y}>
    {ANIMALS.map(({ name, place }, i) => (
      <KeepersNiche who={name} place={place} x={102 * (i - 1)} />
    ))}
    <Animals />
  </Picture>
);
