import { call, delay, meanwhile, type Node, on, put, scaleTo } from '@/engine';
import { bind, bindSeries, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  fling,
  hit,
  hush,
  lastWord,
  lose,
  onTap,
  remark,
  ScreenFlip,
  say,
  setBodily,
  walkTo,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels that he walks on beyond the edge before the camera follows. */
const BEYOND = 150;
/** A neighbour storms to so many pixels from the middle and his own width, at so many px/s. */
const STORM = { edge: 640, speed: 500 };
/** Degrees in the second of the hero's flight. */
const SPIN = 1200;
const GRUMBLES = ['呼……谁呀？', '家里没人！'];
const GREETINGS = ['大过年的，让不让睡！', '空着手也来串门？'];

/** Where a neighbour comes from and stops, before the hero's own door. */
const RETURN_VISIT = { from: -390, to: -150, line: '我来串门啦！\n空着手的~' };

/** 串门去？ Whoever knocks at a neighbour's is thrown out. His own door is a screen further on. */
export class map058 extends mapBase {
  nodeDoorFalse = bindSeries(GameDoor);
  nodeMonster = bindSeries();
  nodeFlip = bind(ScreenFlip);

  private _bEnd = false;
  private _bLeft = true;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._placeSeam();
    for (const [i, { node: door }] of this.nodeDoorFalse.entries()) {
      onTap(door, () => this._bEnd || remark(door, GRUMBLES[i]));
    }
    this.registerListeners({
      MSG_VIEW_RESIZE: this._placeSeam,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: () => remark(this.nodeRole, '关着呢，敲三下试试？'),
    });
  }

  /** The camera lets him go a good way out of the picture; his voice tells that there is more. */
  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this._bEnd || this.nodeFlip.isFlipped) return;
    if (this.nodeRole.x > this.nodeFlip.back) remark(this.nodeRole, '前面还有一家，再走几步！');
  }

  private _placeSeam(): void {
    const { width } = mgrDirector;
    const halfHero = this.nodeRole.width / 2;
    this.nodeFlip.to = width;
    this.nodeFlip.out = width / 2 + halfHero + BEYOND;
    this.nodeFlip.back = width / 2 - halfHero;
  }

  /** The third knock at a door. */
  onMsgGameMap1(payload?: { nodeName?: string }): void {
    const i = this.nodeDoorFalse.findIndex(({ node }) => node.name === payload?.nodeName);
    if (i < 0 || this._bEnd) return;
    this._bEnd = true;
    this.cancelUserControl();
    this.nodeFlip.enabled = false;
    unregisterTouchHandler(this.nodeDoorFalse[i].node);
    this.nodeDoorFalse[i].doOpen();
    cutScene(this, hush(this.nodeDoorFalse[i].node));
    this._stormOut(this.nodeMonster[i], GREETINGS[i]);
  }

  private _stormOut(monster: Node, greeting: string): void {
    const hero = this.nodeRole;
    this._bLeft = monster.x > hero.x;
    // The hero may have knocked on his way out of the picture.
    const far = Math.max(STORM.edge + monster.width, Math.abs(hero.x));
    cutScene(
      this,
      hush(hero),
      delay(0.3),
      appear(monster),
      meanwhile(on(monster.getChildByName('size')!, scaleTo(0.2, 1))),
      meanwhile(say(monster, greeting, { open: 0.15 })),
      walkTo(monster, this._bLeft ? -far : far, { speed: STORM.speed }),
    );
  }

  /** The neighbour has reached the hero. */
  onMsgGameMap2(): void {
    const hero = this.nodeRole;
    const flight = this._bLeft
      ? { to: 'left' as const, spin: -SPIN }
      : { to: 'right' as const, spin: SPIN };
    cutScene(this, hit(hero), fling(hero, flight), lose(0.8));
  }

  /** Now he has a guest himself. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { from, to, line } = RETURN_VISIT;
    const guest = this.nodeMonster[0];
    const { x } = this.find('CC_nodeDoorEnd')!;
    cutScene(
      this,
      delay(0.5),
      appear(guest),
      call(() => setBodily(guest, false)),
      on(guest, put({ x: x + from })),
      on(guest.getChildByName('size')!, put({ scale: 1 })),
      walkTo(guest, x + to),
      lastWord(guest, line, { at: { x: -20, y: 105 } }),
    );
  }

  /** With what the guest says. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 105, width: 600 };
  }
}
