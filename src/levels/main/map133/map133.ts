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
import { bind, registerTouchHandler } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import {
  ActionPad,
  type AreaRule,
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
  lastWord,
  lockHero,
  onRub,
  playOnce,
  pose,
  remark,
  say,
  sound,
  TRIED,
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
const PULLED = { x: 290, y: GROUND_Y + 26 };
/** Where the monster lurks and where he kicks, and the seconds for which he bides his time. */
const MONSTER = { lair: 570, goal: 420, wait: 3 };
const FADE = 0.3;
/** Where he holds his bowl, from his feet. */
const BOWL = { x: -5, y: 8, scale: 0.8 };
const SOUND = { kick: 129, done: 320, plug: 190 };

/** On the card of the win, to a plug that hangs out of reach. */
const EXCUSE = { after: 0.8, line: '插那么高……\n欺负我腿短！' };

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
      onMiss: () => this._showPower(!!this._socket),
    });
    const areas = watchAreas(this, this.buttonHuDong, [
      this._rule(table, '拿宵夜', () => food.parent === table, this._takeFood),
      this._rule(microwave.node, '加热', () => carriedBy(this.nodeRole), this._putFoodIn),
      this._rule(this.nodeFurniture, '电脑', () => !this.nodeLine1.active, this._switchComputer),
      this._rule(this.nodeGouhuo, '生火', () => !this._fired, this._makeFire),
    ]);
    areas.overlapping = true;
    this.controls.refuseWhile(() => this._plugDrag.isCarried);
    onRub(nodeCampfire, () => this._makeFire(), {
      when: () => !this._fired,
      onStroke: () => wobble(nodeCampfire),
    });
    microwave.onDone = () => this._eat();
    this._answer(food, () => (food.parent === table ? '得我过去拿' : '走到微波炉前再放'));
    this._answer(this.find('desk')!, () =>
      this.nodeLine1.active ? '这下真不用加班了' : '下班了！\n……走过去玩会儿？',
    );
    this._answer(this.find('microwave')!, () => this._aboutMicrowave());
    registerTouchHandler(nodeCampfire, (event) => {
      // Who has just rubbed a fire out of it hears nothing of wet logs.
      if (event.isClick() && this._fired === this.nodeWetLogs.active) nodeCampfire.emit(TRIED);
    });
    this._answer(nodeCampfire, () => (this._fired ? '浇得透透的……' : '没带火柴，\n得钻木取火'));
  }

  /** Whoever taps what he has to go to. */
  private _answer(thing: Node, line: () => string): void {
    thing.on(TRIED, () => remark(this.nodeRole, line(), undefined, { about: thing }));
  }

  private _aboutMicrowave(): string {
    if (this.nodeWeiBoLu.isInUse) return '闻着味儿了，\n再等等！';
    if (this.nodeWeiBoLu.isCut) return '没电了，\n按也白按';
    return carriedBy(this.nodeRole) ? '端到跟前才放得进' : '空着转？\n先把面端来';
  }

  private _rule(at: Node, word: string, when: () => unknown, act: () => void): AreaRule {
    return {
      at,
      when,
      enter: () => this.buttonHuDong.setText(word),
      act: () => act.call(this),
    };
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
      sound(SOUND.done),
      meanwhile(say(this.nodeWeiBoLu.node, '加热成功！', { at: { x: 0, y: 152 } })),
      delay(1),
      lockHero(),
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

  /** He comes to kick it once more, unless he has tried already. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeMonster: monster } = this;
    const comeBack = [
      appear(monster),
      on(monster, put({ opacity: 255 })),
      walkTo(monster, MONSTER.goal, { seconds: 0.8 }),
    ];
    cutScene(
      this,
      delay(EXCUSE.after),
      later(() => monster.x > MONSTER.goal && comeBack),
      lastWord(monster, EXCUSE.line, { at: { x: 10, y: 124 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 110, width: 760 };
  }
}
