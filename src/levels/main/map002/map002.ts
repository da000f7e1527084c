import {
  backOut,
  call,
  delay,
  forever,
  jumpBy,
  jumpTo,
  type Node,
  on,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  cutScene,
  facingOf,
  GROUND_Y,
  Remarks,
  remark,
  sound,
  standsOn,
  whenever,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

/** From here on he jumps at the ledge, and in vain unless he stands on the crate. */
const FOOT_OF_LEDGE = 90;
/** A crate that has come so far is what he jumps on there. */
const CRATE_AT_LEDGE = 60;

/** What the door remarks at some of his vain jumps. */
const REMARKS: Record<number, string> = {
  1: '就差\n一点点~',
  3: '腿短不是\n你的错……',
  5: '那边的箱子\n是干嘛的？',
};

/** Pixels to either side of a plant, and above the ground, at which he comes down on it. */
const CAP = { reach: 42, height: 44 };
const CROWN = { reach: 55, height: 105 };
const SQUASH_SOUND = 183;
/** Pixels from it at which it calls him. */
const LURE = { from: 150, line: '跳我跳我！\n我超——弹的' };
/** Above it he jumps. */
const AT_ITS_FOOT = { below: true };
const SQUASHED = [
  '噗——\n我只是朵蘑菇！',
  '还跳？\n我又不是弹簧！',
  '再踩我就成\n蘑菇饼了……',
  '箱子！\n你管管他！',
];

/** The tree's words when he falls through its crown. */
const TICKLED = ['哈哈哈哈！\n痒痒痒！', '我都笑软了，\n哪托得住你？', '别闹啦！\n花都笑掉了~'];

/** From the tree's foot to the tip of its bubble's tail: above him, and the title stays in sight. */
const BELOW_TITLE = { at: { x: 34, y: 112 }, toThe: 'right' } as const;

/** Beside the door, where the mushroom lands in the end, and how high it flies above that. */
const BESIDE_DOOR = { x: 92, above: 110 };
const SPRING_SOUND = 141;

/** Pixels that the crate is pushed before it asks. */
const ON_ITS_WAY = 24;

/** Pixels from the middle of the hedge to that of a crate that leans on it, and from there to who pushes. */
const AT_HEDGE = { crate: 76, hero: 75 };
/** What the hedge says to that. */
const SQUEEZED = ['哎哟，别挤！\n这边没路啦~', '又来挤我？\n那边才高呢！'];

/** 想办法跳上去 The ledge is a little too high for him, and the mushroom is no springboard. The crate that he turns his back on is just what he lacks. */
export class map002 extends mapBase {
  nodeDoorEnd = bind();
  nodeMushroom = bind();
  nodeTree = bind();

  private _box: Node = null!;
  private _boxFrom = 0;
  /** Height of his feet in the frame before. */
  private _feet = 0;
  private _jumps = 0;
  private _squashes = 0;
  private _bPushed = false;
  private _bTrodden = false;
  private readonly _giggles = new Remarks(TICKLED);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._box = this.find('box')!;
    this._boxFrom = this._box.x;
    const { nodeRole: hero, nodeMushroom: mushroom } = this;
    cutScene(
      this,
      until(() => Math.abs(hero.x - mushroom.x) < LURE.from),
      call(() => this._bPushed || remark(mushroom, LURE.line, 1.4, AT_ITS_FOOT)),
    );
    this._hearHedge();
  }

  /** It holds the crate back, and lets him know who does. */
  private _hearHedge(): void {
    const hedge = this.find('hedge')!;
    const [bush] = hedge.children;
    const protests = new Remarks(SQUEEZED);
    const protest = call(() => {
      wobble(bush);
      protests.by(bush);
    });
    const isSqueezed = () => this._box.x < hedge.x + AT_HEDGE.crate && this._pushesLeft;
    cutScene(this, whenever(isSqueezed, protest));
  }

  private get _pushesLeft(): boolean {
    const { nodeRole: hero, _box: box, _role } = this;
    const way = hero.x - box.x;
    return (
      _role.bMoving && facingOf(hero) < 0 && way > 0 && way < AT_HEDGE.hero && hero.y < box.y + 5
    );
  }

  override jump(): void {
    super.jump();
    const { x, y } = this.nodeRole;
    if (x < FOOT_OF_LEDGE || y > GROUND_Y + 10 || this._box.x > CRATE_AT_LEDGE) return;
    const line = REMARKS[++this._jumps];
    // To the far side: he jumps at the near one.
    if (line) remark(this.nodeDoorEnd, line, 1.4, { toThe: 'right' });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._comesDownOn(this.nodeMushroom, CAP)) this._squash();
    if (this._comesDownOn(this.nodeTree, CROWN)) this._tickle();
    this._feet = this.nodeRole.y;
    this._chatWithBox();
  }

  private _comesDownOn(plant: Node, { reach, height }: typeof CAP): boolean {
    const { x, y } = this.nodeRole;
    const top = GROUND_Y + height;
    return this._feet >= top && y < top && Math.abs(x - plant.x) < reach;
  }

  private _tickle(): void {
    const [crown] = this.nodeTree.children;
    wobble(crown);
    this._giggles.by(crown, undefined, BELOW_TITLE);
  }

  private _squash(): void {
    const { nodeMushroom: mushroom } = this;
    mgrSound.play(SQUASH_SOUND);
    mushroom.stopAllActions();
    mushroom.runAction(
      seq(tweenTo(0.08, { scaleY: 0.35 }), delay(0.2), tweenTo(0.6, { scaleY: 1 }).ease(backOut)),
    );
    const line = SQUASHED[Math.min(this._squashes, SQUASHED.length - 1)];
    if (!remark(mushroom, line, 1.4, AT_ITS_FOOT)) return;
    if (++this._squashes === SQUASHED.length) this._callBox();
  }

  private _callBox(): void {
    cutScene(
      this,
      delay(1),
      call(() => this._bPushed || remark(this._box, '踩我踩我，\n我皮厚！', 2)),
    );
  }

  /** Who is pushed about and trodden on has a right to a word. */
  private _chatWithBox(): void {
    const { _box: box } = this;
    if (!this._bPushed && box.x > this._boxFrom + ON_ITS_WAY) {
      this._bPushed = true;
      remark(box, '去哪儿？\n看海吗？', 1.4, { toThe: 'right' });
    }
    if (this._bTrodden || box.x < 0 || !standsOn(this._role, box)) return;
    this._bTrodden = true;
    // Under its foot, for he is above.
    remark(box, '哎哟！\n你早饭吃的啥？', 1.4, { below: true });
  }

  /** He is up there, the card is open, and the mushroom shows what it is, after all. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeMushroom: mushroom, nodeDoorEnd: door } = this;
    const { x, above } = BESIDE_DOOR;
    const squash = seq(tweenTo(0.12, { scaleY: 0.5 }), tweenTo(0.1, { scaleY: 1.25 }));
    mushroom.zIndex = 1;
    const land = () =>
      seq(tweenTo(0.08, { scaleY: 0.6 }), tweenTo(0.3, { scaleY: 1 }).ease(backOut));
    cutScene(
      this,
      delay(0.7),
      on(mushroom, squash),
      sound(SPRING_SOUND),
      on(mushroom, jumpTo(0.8, door.x + x, door.y, above), land()),
      on(mushroom, forever(seq(jumpBy(0.45, 0, 0, 40), land()))),
    );
  }
}
