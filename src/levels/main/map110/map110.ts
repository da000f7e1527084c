import {
  call,
  delay,
  destroySelf,
  fadeOut,
  forever,
  later,
  meanwhile,
  type Node,
  on,
  put,
  quadIn,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  face,
  fling,
  GROUND_Y,
  hit,
  hush,
  lastWord,
  lockHero,
  lose,
  play,
  remark,
  Speech,
  setBodily,
  startOver,
  walkTo,
  win,
} from '@/level/kit';
import { atTheTill, brawl, isStoodOn } from '@/sets/queue';
import { Bottle } from './Bottle';
import { BLOWN_SPEED, keep, launch, putTeaToCustom, sprayAway, swallow } from './serving';

/** Seconds from one bottle to the next. */
const SERVING = 3;
const WAY_OUT = 400;
const ORDER = '来一瓶汽水';

/** 想要一瓶快乐水. Four bottles would do for four, if the third didn't drink two. Unless his first is shaken. */
export class map110 extends mapBase {
  nodeBubble = bind(Speech);
  nodeGirlSpine = bind();
  nodeMonster1 = bind();
  nodeMonster2 = bind();
  nodeMonster3 = bind();
  nodeTea1 = bind(Bottle);
  nodeTea2 = bind(Bottle);
  nodeTea3 = bind(Bottle);
  nodeTea4 = bind(Bottle);

  /** Those who still wait, and the bottles that are left. */
  private monsters: Node[] = [];
  private _bottles: Bottle[] = [];
  private _places: number[] = [];
  /** A shaken bottle is still on its way to go off. */
  private _bFizzing = false;
  private _bDead = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.monsters = [this.nodeMonster1, this.nodeMonster2, this.nodeMonster3];
    this._places = this.monsters.map(({ x }) => x);
    this._bottles = [this.nodeTea1, this.nodeTea2, this.nodeTea3, this.nodeTea4];
    for (const bottle of this._bottles) {
      bottle.onRefused = () => remark(this.nodeGirlSpine, '开卖了就不许碰！');
      bottle.onShaken = () => remark(this.nodeGirlSpine, '喂！\n不识字吗？');
    }
    this.controls.onFirstMove(() => this.tryStartGame());
    const isHisTurn = () => !this.monsters.length && !this._bFizzing && !this._bDead;
    atTheTill(
      this,
      () => isHisTurn() && this._bottles.length > 0,
      () => this._sell(),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  tryStartGame(): void {
    for (const bottle of this._bottles) bottle.putOnSale();
    this.nodeBubble.say(ORDER);
    const serve = call(() => this.moveMonster());
    cutScene(this, forever(seq(delay(SERVING), serve)));
  }

  // --- the queue

  moveMonster(): void {
    if (this._bDead || !this.monsters.length) return;
    const bottle = this._bottles.shift()!;
    if (bottle.isShaken) this._spray(bottle.node);
    else if (bottle === this.nodeTea3) this._drinkUp(bottle.node);
    else this._serveAndMoveUp(bottle.node);
  }

  private _drinkUp(bottle: Node): void {
    cutScene(
      this,
      putTeaToCustom(bottle, this.nodeMonster3),
      delay(0.3),
      swallow(bottle),
      delay(0.3),
      call(() => this.nodeBubble.say('再来一瓶')),
    );
  }

  private _serveAndMoveUp(bottle: Node): void {
    const first = this.monsters.shift()!;
    const moveUp = this.monsters.map((customer, i) =>
      meanwhile(
        walkTo(customer, this._places[i]),
        call(() => void (i === 0 && this.nodeBubble.say(ORDER))),
      ),
    );
    setBodily(first, false);
    cutScene(
      this,
      putTeaToCustom(bottle, first),
      delay(0.3),
      keep(bottle, first),
      hush(this.nodeBubble.node),
      ...moveUp,
      walkTo(first, first.x + WAY_OUT, { gait: 'banzhuan_walk' }),
      on(first, fadeOut(0.2), destroySelf()),
    );
  }

  private _spray(bottle: Node): void {
    const hero = this.nodeRole;
    const queue = this.monsters.splice(0);
    const [first] = queue;
    this._bFizzing = true;
    this.nodeBubble.hush();
    if (first === this.nodeMonster3) {
      const settle = call(() => void (this._bFizzing = false));
      cutScene(this, putTeaToCustom(bottle, first), launch(bottle, first), settle);
      return;
    }
    this._bDead = true;
    const sweptAlong = () => [
      delay(Math.max(0, queue.at(-1)!.x - hero.x - hero.width) / BLOWN_SPEED),
      hit(hero),
      fling(hero, { seconds: 0.7 }),
    ];
    cutScene(
      this,
      lockHero(),
      putTeaToCustom(bottle, first),
      sprayAway(bottle, queue),
      play(this.nodeGirlSpine, 'jingya', 'idle'),
      later(() => (hero.x < first.x ? sweptAlong() : [])),
      lose(0.8),
    );
  }

  // --- the hero

  /** He has touched a customer. */
  onMsgGameMap1(payload?: TriggerPayload): void {
    if (this._bDead || !isStoodOn(payload!.selfCollider!.node, this.nodeRole)) return;
    this._bDead = true;
    cutScene(this, brawl(this.nodeRole));
  }

  /** He has come to the counter. */
  onMsgGameMap2(): void {
    if (this._bDead) return;
    if (this.monsters.length) remark(this.nodeGirlSpine, '请在后面排队哦~');
    else if (!this._bottles.length) {
      remark(this.nodeGirlSpine, '没有汽水了~');
      remark(this.nodeRole, startOver('他一个人喝了两瓶！重来吧'), 2.5);
    }
  }

  private _sell(): void {
    const { nodeRole: hero, nodeBubble: bubble } = this;
    bubble.say(ORDER);
    cutScene(
      this,
      lockHero(),
      face(hero, 'right'),
      delay(0.5),
      meanwhile(putTeaToCustom(this._bottles[0].node, hero)),
      delay(1.5),
      hush(bubble.node),
      win(),
    );
  }

  /** What goes up comes down, and is thirsty. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeMonster3: customer, nodeRole: hero } = this;
    setBodily(customer, false);
    cutScene(
      this,
      delay(0.8),
      on(customer, put({ x: hero.x - 118, y: 420 })),
      appear(customer),
      on(customer, tweenTo(0.6, { y: GROUND_Y }).ease(quadIn)),
      hit(customer),
      play(customer, 'idle'),
      lastWord(customer, '上天的感觉！\n再来一瓶！', { at: { x: -14, y: 82 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 90, width: 660 };
  }
}
