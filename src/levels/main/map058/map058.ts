import { delay, meanwhile, type Node, on, scaleTo } from '@/engine';
import { bind, bindSeries, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { appear, cutScene, fling, hit, hush, lose, ScreenFlip, say, walkTo } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels that he walks on beyond the edge before the camera follows. */
const BEYOND = 150;
/** A neighbour storms to so many pixels from the middle and his own width, at so many px/s. */
const STORM = { edge: 640, speed: 500 };
/** Degrees in the second of the hero's flight. */
const SPIN = 1200;
const GREETINGS = ['大过年的，还让不让人睡了！', '空着手也来串门？'];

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
    this.registerListeners({
      MSG_VIEW_RESIZE: this._placeSeam,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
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
    const to = this._bLeft ? 'left' : 'right';
    const spin = this._bLeft ? -SPIN : SPIN;
    cutScene(this, hit(hero), fling(hero, { to, spin }), lose(0.8));
  }
}
