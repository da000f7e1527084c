import {
  type Action,
  call,
  delay,
  later,
  meanwhile,
  type Node,
  on,
  RigidBody,
  rotateBy,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  fight,
  figureOf,
  fling,
  freeHero,
  GROUND_Y,
  hopTo,
  knockDown,
  lockHero,
  lose,
  overlaps,
  play,
  remark,
  say,
  startOver,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { FAT_RADIUS, growFat } from '@/sets/feast';
import { isPoisoned, munch, perch } from './apples';
import { loose, nock } from './archery';

/** Apples, eaten by both together, that are too many for him. */
const TOO_MANY = 5;
/** Heights at which his arrows strike her. She bears all but the last. */
const MISSES = [40, 24, 56];
/** px/s; an apple that sinks more slowly isn't falling. */
const FALLING = 10;

/** 射中苹果！He hits nothing but her. With the apple on his own head, and the bow in her hands, it is one shot. */
export class map141 extends mapBase {
  nodeGirlRole = bind();
  nodeGongJian = bind();
  nodeApples = bind();
  nodeSprite = bind();
  buttonShoot = bind(ActionPad, this.onTouchButtonShoot);

  eatAppleCount = 0;
  girlBulltNum = 0;
  private _bHasBow = false;
  /** The apple that has fallen on each one's head. */
  private readonly _crowns = new Map<Node, Node>();
  private _arrow: Node = null!;
  private _bow: Draggable = null!;
  /** The last scene has begun. */
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeGirlRole: girl, nodeGongJian: bow } = this;
    for (const apple of this.nodeApples.children) this._letPick(apple);
    this._bow = dragAndDrop(bow, {
      when: () => !this._bEnd,
      homeIn: 0.1,
      targets: [
        { at: hero, when: () => !this._bEnd, onDrop: () => this.onNaGongJian() },
        {
          at: girl,
          when: () => !this._bEnd && !this._crowns.has(girl),
          onDrop: () => this._letHerShoot(),
        },
      ],
      onMiss: () => overlaps(bow, girl) && remark(girl, startOver('顶着苹果没法射……重来吧'), 2),
    });
    cutScene(this, delay(0.8), say(girl, '我的箭法\n可比你准多了', { hold: 1.8 }));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: () => this._bow.isHeld || this.onNaGongJian(),
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  // --- apples

  private _letPick(apple: Node): void {
    const { nodeRole: hero, nodeGirlRole: girl } = this;
    dragAndDrop(apple, {
      bounds: { left: -485, right: 485, top: 260 },
      miss: 'fall',
      onStart: () => (apple.getComponent(RigidBody)!.type = 'dynamic'),
      targets: [
        {
          at: hero,
          when: () => !this._bEnd && !this._bHasBow,
          onDrop: () => this.eat(hero, apple),
        },
        { at: girl, when: () => !this._bEnd, onDrop: () => this.eat(girl, apple) },
      ],
      onMiss: () => this._bHasBow && overlaps(apple, hero) && this._dropInVain(),
    });
  }

  eat(who: Node, apple: Node): void {
    const bHero = who === this.nodeRole;
    const bFattens = ++this.eatAppleCount >= TOO_MANY && bHero;
    const digest = (): Action[] => {
      if (this._bEnd) return [];
      if (!isPoisoned(apple)) return bFattens ? this._fatten() : [freeHero()];
      this._bEnd = true;
      this.buttonShoot.hide();
      return [knockDown(who, { pop: false }), lose(1)];
    };
    cutScene(this, lockHero(), munch(apple, who, bHero ? 0.3 : 0.2), later(digest));
  }

  private _fatten(): Action[] {
    const { nodeRole: hero, nodeSprite: ball } = this;
    const keepApple = () => {
      const apple = this._crowns.get(hero);
      if (!apple) return;
      apple.parent = ball;
      apple.setPosition(0, FAT_RADIUS + 14);
    };
    return [growFat(hero, ball), call(keepApple), say(this.nodeGirlRole, '哈哈哈哈！你个大胖蛋！')];
  }

  /** An apple has touched something. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const [apple, who] = [touch?.selfCollider?.node, touch?.otherCollider?.node];
    if (!apple || !who || this._crowns.has(who)) return;
    const { nodeRole: hero, nodeGirlRole: girl } = this;
    const bFalls = apple.getComponent(RigidBody)!.linearVelocity.y <= -FALLING;
    if (!bFalls || (who !== hero && who !== girl)) return;
    if (who === hero && this._bHasBow) {
      this._dropInVain();
      return;
    }
    this._crowns.set(who, apple);
    cutScene(this, perch(apple, who));
  }

  private _dropInVain(): void {
    if (!this._bEnd) remark(this.nodeRole, startOver('弓在我手里，\n她射不了……重来吧'), 2);
  }

  // --- he shoots

  onNaGongJian(): void {
    if (this._bHasBow || this._bEnd) return;
    const { nodeRole: hero, nodeGirlRole: girl } = this;
    this._bHasBow = true;
    this._role.setPose('gong');
    cutScene(
      this,
      lockHero(),
      vanish(this.nodeGongJian),
      face(hero, girl),
      face(girl, hero),
      delay(0.1),
      call(() => this.fillBullets()),
      later(() => {
        const apple = !this._crowns.has(girl) && Tools.randomArr(this.nodeApples.children);
        return apple && perch(apple, girl, { seconds: 0.3, height: 50 });
      }),
    );
  }

  fillBullets(): void {
    if (this._bEnd) return;
    this._arrow = nock(this.nodeRole);
    this.buttonShoot.show();
  }

  onTouchButtonShoot(): void {
    const { nodeRole: hero, nodeGirlRole: girl, _arrow: arrow } = this;
    const y = girl.y + MISSES[this.girlBulltNum++];
    const belly = () => ({ x: girl.x + Math.sign(hero.x - girl.x) * 24, y });
    cutScene(
      this,
      face(hero, girl),
      loose(hero, arrow, belly, { height: 30, haste: 6 }),
      call(() => arrow.moveInto(figureOf(girl)!.getAttachedNode('shenti'))),
      later(() =>
        this._bEnd
          ? []
          : [play(girl, 'shengqi_idle'), meanwhile(say(girl, '哎哟！你往哪儿射？！'))],
      ),
      delay(1),
      later(() =>
        this.girlBulltNum < MISSES.length ? call(() => this.fillBullets()) : this._beating(),
      ),
    );
  }

  private _beating(): Action[] {
    if (this._bEnd) return [];
    const { nodeRole: hero, nodeGirlRole: girl } = this;
    this._bEnd = true;
    return [
      lockHero(),
      meanwhile(say(girl, '你是来找茬的吧！')),
      delay(2),
      walkTo(girl, hero, { seconds: 2, short: 50, gait: 'shengqi_walk' }),
      play(girl, 'daren'),
      fight([hero, girl]),
      play(girl, 'shengqi_idle'),
      fling(hero, { to: { x: -700, y: 500 }, spin: 720 }),
      lose(1.5),
    ];
  }

  // --- she shoots

  /** The archer, and what she has hit. */
  override get winView(): WinView {
    return { ...this.wholeView, above: -5, width: 820 };
  }

  private _letHerShoot(): void {
    const { nodeRole: hero, nodeGirlRole: girl, nodeSprite: ball } = this;
    const apple = this._crowns.get(hero);
    const arrow = nock(girl);
    const aim = () =>
      apple
        ? girl.parent!.convertToNodeSpaceAR(apple.worldPosition)
        : { x: hero.x, y: GROUND_Y + 40 };
    const side = hero.x < girl.x ? -1 : 1;
    const landing = { x: hero.x - side * 95, y: GROUND_Y + 22 };
    this._bEnd = true;
    cutScene(
      this,
      lockHero(),
      vanish(this.nodeGongJian),
      face(girl, hero),
      face(hero, girl),
      loose(girl, arrow, aim),
      later(() => {
        if (apple) {
          // Pierced it lies at his feet, for all to see.
          arrow.moveInto(apple);
          return [
            play(girl, 'dance'),
            hopTo(apple, hero.parent!, { ...landing, seconds: 0.5, height: 70 }),
            win(0.5),
          ];
        }
        const falls = ball.active
          ? meanwhile(on(ball, rotateBy(0.4, -side * 90)))
          : knockDown(hero, { pop: false });
        return [vanish(arrow), falls, meanwhile(say(girl, '咦，你头上的苹果呢？')), lose(2)];
      }),
    );
  }
}
