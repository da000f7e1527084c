import { Component, jumpTo, Label, type Node } from '@/engine';
import {
  AnswersTry,
  type CutScene,
  cutScene,
  Lively,
  overlaps,
  Picture,
  say,
  TRIED,
  wobble,
} from '@/level/kit';

/** From left to right; `place` is his in the code, from 1. */
const ANIMALS = [
  { name: 'rabbit', place: 2, likes: 'carrot', hungry: '想啃点脆的', refuses: '兔子不吃这个' },
  { name: 'cat', place: 3, likes: 'fish', hungry: '想吃点腥的', refuses: '喵？拿走！' },
  { name: 'monkey', place: 1, likes: 'banana', hungry: '想剥点什么', refuses: '你耍猴呢？' },
];
const SEAT_Y = 14;
const FOREHEAD = { x: 0, y: 30 };

/** The keepers of the vault. They have something to say to all that is offered to them. */
export class Animals extends Component {
  /** One speaks at a time. */
  private _words: CutScene | null = null;

  override onLoad(): void {
    for (const { name, hungry } of ANIMALS) {
      this._head(name).on(TRIED, () => this._say(name, hungry));
    }
  }

  /** Food has been let go outside the boxes, maybe before somebody's nose. */
  offer(food: Node): void {
    const away = ({ name }: { name: string }) =>
      Math.abs(this._head(name).worldPosition.x - food.worldPosition.x);
    const [{ name, likes, place, refuses }] = [...ANIMALS].sort((a, b) => away(a) - away(b));
    if (!overlaps(food, this._head(name))) return;
    this._say(name, food.name === likes ? `请放进${place}号框` : refuses);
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
      head.runAction(jumpTo(2, head.x, SEAT_Y, 16, 5));
    }
  }

  /** Somebody wants a thing out of its box. */
  explain(): void {
    this._say('monkey', '放满三格才能重放');
  }

  feelHeat(torch: Node): void {
    const singed = ANIMALS.find(({ name }) => overlaps(this._head(name), torch));
    if (singed && !this._words?.isPlaying) this._say(singed.name, '我不是菜！');
  }

  private _head(name: string): Node {
    return this.node.getChildByName(name)!;
  }

  private _say(name: string, line: string): void {
    wobble(this._head(name), null);
    this._words?.stop();
    this._words = cutScene(this.node, say(this._head(name), line, { hold: 1.4, at: FOREHEAD }));
  }
}

export const Mural = ({ x, y }: { x: number; y: number }) => (
  <Picture name="CC_nodeMural" path="2d/map144/mural" x={x} y={y}>
    {ANIMALS.map(({ name, place }, i) => [
      <node name={name} x={102 * (i - 1)} y={SEAT_Y} width={88} height={84}>
        <Picture path={`2d/map144/${name}`}>
          <Lively sway={4} breathe={0.02} />
        </Picture>
        <AnswersTry />
      </node>,
      <node x={102 * (i - 1)} y={-43}>
        <Label text={String(place)} fontSize={28} />
      </node>,
    ])}
    <Animals />
  </Picture>
);
