import {
  all,
  backIn,
  call,
  delay,
  fadeIn,
  jumpBy,
  Label,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  dragAndDrop,
  overlaps,
  play,
  playOnce,
  popOpen,
  popShut,
  puff,
  setBodily,
  sound,
  vanish,
  walkTo,
  warn,
} from '@/level/kit';
import { rubLamp } from '@/sets/lamp';
import { mgrSound } from '@/shell/sound/mgrSound';
import { letFall, Wishes } from './Wishes';

const SOUND = { lock: 226, chosen: 228, broken: 242 };
const WORDS = { bad: '看什么不顺眼，就刷新什么', good: '想要什么，尽管挑！' };
/** Pixels that the monster runs off, and that the padlock drops. */
const GETAWAY = 1280;
const LOCK_DROP = 50;
/** Pixels that junk may bounce aside, so that it makes no heap. */
const SCATTER = 45;

/** 灯神显灵. The bad lamp's genie has only junk, however often it is refreshed. It is the lamp that needs refreshing. */
export class map100 extends mapBase {
  labelWord = bind(Label);
  nodeBad1 = bind();
  nodeBad2 = bind();
  nodeBad3 = bind();
  nodeBad4 = bind();
  nodeBad5 = bind();
  nodeBubble = bind(Wishes);
  nodeFlash = bind();
  nodeGroud = bind();
  nodeHuBad = bind();
  nodeHuBadSpine = bind();
  nodeHuFriction = bind();
  nodeHuGood = bind();
  nodeHuGoodSpine = bind();
  nodeItemParent = bind();
  nodeKey = bind();
  nodeLock = bind();
  nodeMonsterSpine = bind();
  nodeRefresh = bind();
  nodeWarning = bind();

  /** A genie is out. */
  private bHuOpen = false;
  _bDropKey = false;
  private _bBadBack = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    rubLamp(
      this.nodeHuFriction,
      () => !this.bHuOpen,
      () => this.onOpenHu(),
    );
    this.nodeBubble.onTouchItem = (item) => this.onTouchItem(item);
    dragAndDrop(this.nodeRefresh, {
      threshold: 50,
      homeIn: 0.5,
      onTap: () => this.refreshItems(),
      onMiss: () => this.checkRefreshHu(),
    });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.keyTaked]]: this._onKeyTaken,
    });
  }

  /** The monster locks the door and makes off. */
  init(): void {
    const monster = this.nodeMonsterSpine;
    const { y } = this.nodeLock;
    const drop = all(moveBy(0.3, 0, -LOCK_DROP), fadeIn(0.3));
    cutScene(
      this,
      meanwhile(delay(3), sound(SOUND.lock), on(this.nodeLock, put({ y: y + LOCK_DROP }), drop)),
      delay(0.5),
      warn(this.nodeWarning, { shrink: scaleTo(0.3, 0).ease(backIn) }),
      walkTo(monster, monster.x + GETAWAY),
    );
  }

  private get _isGood(): boolean {
    return this.nodeHuGood.active;
  }

  // --- the genies

  onOpenHu(): void {
    const genie = this._isGood ? this.nodeHuGoodSpine : this.nodeHuBadSpine;
    this.bHuOpen = true;
    this.labelWord.text = this._isGood ? WORDS.good : WORDS.bad;
    this.nodeRefresh.setPosition(0, 0);
    cutScene(
      this,
      appear(genie),
      play(genie, 'come', 'idle'),
      delay(1),
      meanwhile(popOpen(this.nodeBubble.node)),
      call(() => this.refreshItems()),
    );
  }

  playBadBack(): void {
    const genie = this.nodeHuBadSpine;
    if (this._bBadBack) return;
    this._bBadBack = true;
    cutScene(
      this,
      play(genie, this._isGood ? 'jingya' : 'skill', 'idle'),
      delay(0.5),
      popShut(this.nodeBubble.node),
      delay(0.3),
      all(playOnce(genie, 'back'), delay(0.7)),
      vanish(genie),
      call(() => void (this._bBadBack = this.bHuOpen = false)),
    );
  }

  checkRefreshHu(): void {
    if (this._isGood || !overlaps(this.nodeRefresh, this.nodeHuBad)) return;
    this.nodeHuBad.active = false;
    this.nodeHuGood.active = this.nodeFlash.active = true;
    puff(this.nodeFlash, this.nodeFlash.worldPosition, SOUND.chosen);
    this.playBadBack();
  }

  // --- what they offer

  refreshItems(): void {
    const junk = [this.nodeBad1, this.nodeBad2, this.nodeBad3, this.nodeBad4, this.nodeBad5];
    this.nodeBubble.refreshItems(this._isGood && !this._bDropKey ? [...junk, this.nodeKey] : junk);
  }

  onTouchItem(item: Node): void {
    if (this._bBadBack) return;
    if (item.name === this.nodeKey.name) this._bDropKey = true;
    mgrSound.play(SOUND.chosen);
    letFall(item, this.nodeItemParent);
    if (!this._isGood) this.playBadBack();
  }

  /** A chosen thing has met something. */
  onMsgGameMap1(payload?: TriggerPayload): void {
    const item = payload!.selfCollider!.node;
    if (payload!.otherCollider!.node !== this.nodeGroud || item.name === this.nodeKey.name) return;
    setBodily(item, false);
    item.runAction(jumpBy(0.25, Tools.random(-SCATTER, SCATTER), 0, 18));
    if (this._isGood) return;
    item.find('good')!.active = false;
    item.find('bad')!.active = true;
    puff(item, item.worldPosition, SOUND.broken, 0.6);
  }

  private _onKeyTaken(payload?: TriggerPayload): void {
    setBodily(payload!.selfCollider!.node, false);
  }
}
