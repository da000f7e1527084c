import {
  type Action,
  backOut,
  call,
  delay,
  fadeIn,
  fadeOut,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
} from '@/engine';
import { bind } from '@/framework';
import {
  ActionPad,
  act,
  appear,
  carriedBy,
  carry,
  cutScene,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  hopTo,
  knockDown,
  lockHero,
  onRub,
  playOnce,
  pose,
  remark,
  say,
  sound,
  walkTo,
  watchAreas,
  win,
  wobble,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { Microwave } from './Microwave';
import { makeFire, shortOut } from './makeFire';

/** From the middle of a socket to that of the plug in it. */
const SEAT = { x: 0, y: -36 };
/** Where the plug lands when it is kicked. */
const PULLED = { x: 270, y: GROUND_Y + 26 };
/** Where the monster lurks and where he kicks, and the seconds for which he bides his time. */
export const MONSTER = { lair: 570, goal: 420, wait: 3 };
const FADE = 0.3;
/** Where he holds his bowl, from his feet. */
const BOWL = { x: -5, y: 8, scale: 0.8 };
const SOUND = { kick: 129, done: 320, plug: 190 };

/** 加班结束，整点宵夜. A monster kicks the plug out of the wall. The pause button has two slots, too, and hangs higher. */
export class map133 extends HudLevel {
  buttonHuDong = bind(ActionPad);
  nodeBg = bind(Dark);
  nodeCanZhuo = bind();
  nodeFood = bind();
  nodeBowl = bind();
  nodeWeiBoLu = bind(Microwave);
  nodeChaTou = bind();
  nodeChaZuo = bind();
  nodeMonster = bind();

  nodeFurniture = bind();
  nodeOn = bind();
  nodeLine1 = bind();
  nodeGouhuo = bind();
  nodeCampfire = bind();
  nodeWetLogs = bind();
  nodeMieHuo = bind();
  nodeShui = bind();

  /** What the plug is in. */
  private _socket: Node | null = null;
  private _plugDrag: Draggable = null!;
  private _fired = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeCanZhuo: table, nodeFood: food, nodeWeiBoLu: microwave, nodeCampfire } = this;
    this._socket = this.nodeChaZuo;
    this._plugDrag = dragAndDrop(this.nodeChaTou, {
      when: () => !microwave.isInUse,
      targets: [this.nodeStop!, this.nodeChaZuo].map((at) => ({
        at,
        snap: SEAT,
        again: true,
        onDrop: () => this._plugInto(at),
      })),
      onStart: () => this._pullPlug(),
      homeIn: 0.1,
      onMiss: () => this._showPower(this._socket === this.nodeChaZuo),
    });
    const isServed = () => food.parent === table;
    const isCarried = () => carriedBy(this.nodeRole);
    const isWhole = () => !this.nodeLine1.active;
    const isUnlit = () => !this._fired;
    const rules = [
      { at: table, word: '拿宵夜', when: isServed, act: () => this._takeFood() },
      { at: microwave.node, word: '加热', when: isCarried, act: () => this._putFoodIn() },
      { at: this.nodeFurniture, word: '电脑', when: isWhole, act: () => this._switchComputer() },
      { at: this.nodeGouhuo, word: '生火', when: isUnlit, act: () => this._makeFire() },
    ];
    watchAreas(this, this.buttonHuDong, rules, { overlapping: true });
    this.controls.refuseWhile(() => this._plugDrag.isCarried);
    onRub(nodeCampfire, () => this._makeFire(), {
      when: isUnlit,
      onStroke: () => wobble(nodeCampfire),
    });
    microwave.onDone = () => this._eat();
  }

  // --- the food

  private _takeFood(): void {
    const hero = this.nodeRole;
    cutScene(
      this,
      act(carry(hero, this.nodeFood, { bMayJump: true }), say(hero, '还是凉的，弄热再吃吧！')),
    );
  }

  private _putFoodIn(): void {
    cutScene(this, hopTo(this.nodeFood, this.nodeWeiBoLu.node, { x: -19, y: 100, scale: 0.01 }));
    this.nodeWeiBoLu.heat();
    this.onMonsterGoIn();
  }

  private _eat(): void {
    const { nodeRole: hero, nodeFood: food, nodeBowl: bowl } = this;
    cutScene(
      this,
      lockHero(),
      sound(SOUND.done),
      meanwhile(say(this.nodeWeiBoLu.node, '加热成功！', { at: { x: 0, y: 152 } })),
      delay(1),
      hopTo(food, hero, BOWL),
      pose(hero, 'chidongxi'),
      call(() => hero.addChild(bowl)),
      on(bowl, put(BOWL)),
      appear(bowl),
      on(food, scaleTo(0.5, 0)),
      meanwhile(say(hero, '真香！')),
      win(0.5),
    );
  }

  // --- the power

  private _pullPlug(): void {
    this.controls.releaseAll();
    this._showPower(false);
  }

  private _plugInto(socket: Node): void {
    this._socket = socket;
    this._showPower(true);
    cutScene(this, sound(SOUND.plug));
    if (!this.nodeWeiBoLu.isCut) return;
    this.nodeWeiBoLu.heat();
    if (socket === this.nodeChaZuo) this.onMonsterGoIn();
  }

  private _showPower(bOn: boolean): void {
    const [prongs] = this.nodeChaTou.children;
    prongs.active = !bOn;
    if (bOn) this.nodeBg.lift(FADE);
    else this.nodeBg.fall(FADE);
  }

  onMonsterGoIn(): void {
    const monster = this.nodeMonster;
    const { goal, wait } = MONSTER;
    cutScene(
      this,
      delay(wait),
      appear(monster),
      meanwhile(on(monster, put({ opacity: 0 }), fadeIn(FADE))),
      walkTo(monster, goal, { seconds: 1 }),
      sound(SOUND.kick),
      later(() =>
        this._socket === this.nodeStop ? knockDown(monster, { pop: false }) : this._kickPlug(),
      ),
    );
  }

  private _kickPlug(): Action[] {
    const monster = this.nodeMonster;
    return [
      meanwhile(playOnce(monster, 'timen')),
      delay(0.2),
      call(() => {
        this._socket = null;
        this.nodeOn.active = false;
        this._showPower(false);
      }),
      on(this.nodeChaTou, moveTo(0.3, PULLED.x, PULLED.y).ease(backOut)),
      call(() => {
        this.nodeWeiBoLu.cut();
        remark(this.nodeRole, '插这么低，\n一脚就踢掉了', 2);
      }),
      delay(0.5),
      meanwhile(on(monster, delay(1 - FADE), fadeOut(FADE))),
      walkTo(monster, MONSTER.lair, { seconds: 1 }),
    ];
  }

  // --- what else there is

  private _switchComputer(): void {
    const hero = this.nodeRole;
    this.nodeOn.active = !this.nodeOn.active;
    const words = carriedBy(hero) ? '先干饭吧！' : '工作已完成，吃点东西吧！';
    cutScene(this, act(this.nodeOn.active ? say(hero, words) : delay(FADE)));
  }

  private _makeFire(): void {
    this._fired = true;
    const spoilComputer = call(() => {
      if (this.nodeOn.active) cutScene(this, ...shortOut(this));
    });
    cutScene(this, act(...makeFire(this), spoilComputer));
  }
}
