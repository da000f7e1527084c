import {
  type Action,
  all,
  backOut,
  call,
  cubicIn,
  destroySelf,
  fadeOut,
  later,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  scaleTo,
  seq,
  tweenFloat,
} from '@/engine';
import { Tools } from '@/framework';
import { AnswersTry, knockDown, overlaps, puff, Retort, remark, TRIED, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { type DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import { Press } from './Press';

const LOCK_SOUND = 271;
/** What may be in a crate, and what the hero thinks of that. */
const CONTENTS = [
  { picture: 'b08', comment: '一个苹果？\n就这？' },
  { picture: 'b10', comment: '路障？谁要啊' },
  { picture: 'b16', comment: '香蕉？\n我又不是猴子' },
  { picture: 'b17', comment: '一只破靴子？\n另一只呢？' },
  { picture: 'b18', comment: '一条咸鱼？\n跟我一样' },
  { picture: 'b21', comment: '盆栽？\n又得天天浇水' },
];
type Content = (typeof CONTENTS)[number];

/** Pixels down to the ground, and to the hero's head. */
const FALL = { ground: 270, head: 200 };
/** Height of the ground among the prizes. */
const FLOOR = -90;

/** Locked crates under the roof. A key lets one fall: two hold odds and ends, the third hangs over the hero. */
export class Crates {
  /** Those still hanging; of two that a key touches, the first takes it. */
  private _hanging: Pair[];
  private readonly _trap: Pair;

  constructor(
    private readonly _level: DifferencesLevel,
    private readonly _onTrapped: () => void,
  ) {
    this._hanging = [2, 3, 1].map((crate) => _level.pair(`nodeBox#_${crate}`));
    this._trap = this._hanging[2];
  }

  /** From now on there are no more keys. */
  belittle(): void {
    for (const crate of this._hanging.flatMap(({ both }) => both))
      crate.getComponentInChildren(Retort)!.line = '里面全是破烂';
  }

  /** Whether one hangs behind that thing of the left picture. */
  hasAt(thing: Node): boolean {
    return this._hanging.some(({ left }) => overlaps(thing, left));
  }

  /** These keys can be brought to a crate. */
  admit(keys: Pair): void {
    const home = keys.left.position;
    dragTogether(keys, {
      onDrop: (key) => {
        const crates = this._hanging.find((each) => overlaps(key, each.beside(keys, key)));
        if (crates) {
          this._unlock(crates, keys);
          return;
        }
        this._refuse(key, keys);
        keys.run(() => [moveTo(0.3, home.x, home.y)]);
      },
    });
  }

  /** Who or what has no lock says so. */
  private _refuse(key: Node, keys: Pair): void {
    const level = this._level;
    const keepers = level.pair('nodeKeeper#');
    const isOn = (pair: Pair) => overlaps(key, pair.beside(keys, key));
    if (isOn(level.heroes)) level.chat(level.heroes, '我又没上锁！');
    else if (isOn(keepers)) level.chat(keepers, '送我？\n拿去开箱子吧');
    else if (isOn(level.pair('nodeWheel#'))) level.chat(keepers, '转盘没有锁眼！');
  }

  private _unlock(crates: Pair, keys: Pair): void {
    const content = Tools.randomArr(CONTENTS)!;
    this._hanging = this._hanging.filter((each) => each !== crates);
    keys.release();
    mgrSound.play(LOCK_SOUND);
    crates.run((crate, side) => {
      const key = keys.both[side];
      const lock = key.parent!.convertToNodeSpaceAR(crate.worldPosition);
      return [
        on(key, all(moveTo(0.3, lock.x, lock.y), scaleTo(0.3, 0))),
        on(crate.find('rope')!, fadeOut(0.3)),
        call(() => key.destroy()),
        crates === this._trap ? this._fallOnHero(crate, side) : this._burst(crate, side, content),
      ];
    });
  }

  private _burst(crate: Node, side: number, { picture, comment }: Content): Action {
    const spill = () => {
      const layer = this._level.pair('nodeItems#').both[side];
      const sprite = mgrDirector.createSpriteNode(`2d/ui/map/${picture}`);
      const content = layer.addChild(sprite, -1, 'content');
      content.anchorY = 0;
      content.scale = 0.7;
      content.setPosition(crate.x, FLOOR);
      content.addComponent(AnswersTry);
      content.on(TRIED, () => remark(this._level.pair('nodeKeeper#').both[side], '奖品不退不换！'));
      puff(crate, crate.worldPosition);
      remark(this._level.heroes.both[side], comment);
    };
    return seq(moveBy(1, 0, -FALL.ground).ease(cubicIn), call(spill), vanish(crate));
  }

  private _fallOnHero(crate: Node, side: number): Action {
    return seq(
      call(() => side === 1 && this._onTrapped()),
      later(() => this._strike(crate, new Press(this._level, side))),
      call(() => puff(crate, crate.convertToWorldSpaceAR({ x: 30, y: -30 }))),
      knockDown(this._level.heroes.both[side], { pop: false }),
      destroySelf(),
    );
  }

  /** It hits him itself, or by the box if that has been pushed below it. */
  private _strike(crate: Node, press: Press): Action[] {
    const from = crate.y;
    const gap = press.gapBelow(crate);
    if (gap === Infinity) return [moveBy(1, 0, -FALL.head).ease(cubicIn)];
    const far = FALL.head - press.height;
    const fall = tweenFloat(1, 0, far, (fallen) => {
      crate.y = from - fallen;
      press.sink(Math.max(0, fallen - gap));
    });
    const rise = tweenFloat(0.5, far - gap, 0, (depth) => press.sink(depth));
    return [fall.ease(cubicIn), meanwhile(rise.ease(backOut))];
  }
}
