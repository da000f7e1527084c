import {
  BoxCollider,
  call,
  delay,
  fadeIn,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  on,
  Skeleton,
  scaleTo,
  seq,
  sineInOut,
  until,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import {
  type CutScene,
  changeLook,
  cutScene,
  GROUND_Y,
  lastWord,
  Retort,
  remark,
  say,
  sound,
  startOver,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { DoorlessLevel } from '@/sets/doorless';

/** Where the door hovers, and the px/s at which it gets there. */
export const DOOR_Y = 500;
const DOOR_SPEED = 200;
/** Seconds for which the can has to be held shut. */
const PRESSURE_TIME = 0.5;
const LAUNCH = { height: 550, seconds: 0.45, sound: 107 };
const SAYS = {
  follow: '喂！等等我！',
  /** The can's own words. */
  swells: ['一按我就鼓！\n一松又瘪了……', '憋久了我会飞！\n没人搭车吗？'],
  /** On one line, which has room above him there: below him is the can. */
  swellsUnderHim: ['刚鼓起来就松手？', '按住别放，憋坏它！'],
  doorless: '这上面也没门？\n题目里倒有一个…',
  over: startOver('水壶不下来了……\n重来吧，花会等我！'),
  waited: '我还开着呢，\n不用再浇啦~',
  block: ['我不吃手指，\n只吃头槌！', '说了，用头！'],
  title: ['你问我？\n我还想问你呢', '把我念一遍，\n字字都算数'],
  lift: '坐稳啦，\n送你去下一关~',
};
/** Above the can there is no room, and on its left the sunflower speaks. */
const BESIDE_CAN = { at: { x: 46, y: -26 }, toThe: 'right' } as const;
/** Once the card of the win is open: the wings aren't for show. */
const LIFT = { after: 0.9, seconds: 3, height: 200 };
/** What holds for the next attempts once a can has been wasted. The garden always does. */
interface Progress {
  bDoor: boolean;
}
/** Pixels beside and above the can's lid within which the hero goes along. */
const ABOARD = { x: 64, y: 60 };

/** 这关没门吗？ The door of the title grows wings. The can, held shut until the water can't wait, shoots him after it. */
export class map520 extends DoorlessLevel {
  nodeBlossom = bind();
  nodeCan = bind();
  nodeCB = bind();
  nodeCloud = bind();
  nodePQ = bind(Skeleton);

  /** The can has been launched. */
  _bAction = false;
  private _pressure: CutScene | null = null;
  /** Times that it was let go too early, with nobody on it and under the hero. */
  private _slips = { swells: 0, swellsUnderHim: 0 };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.node3, this.onTouchCan, this);
    this.find('box')!.addComponent(Retort, { line: SAYS.block });
    const words = this.children.filter(({ name }) => name === 'labelDesc');
    for (const word of words) word.addComponent(Retort, { line: SAYS.title, by: this.nodeRole });
    if (this._progress) this._findGrown();
    if (this._progress?.bDoor) this._findDoor();
  }

  private get _progress(): Progress | undefined {
    return sceneOf(this).context.found as Progress | undefined;
  }

  /** Whoever has wasted the can needn't do the gardening again. */
  private _findGrown(): void {
    const block = this.find('box')!;
    this._count = 3;
    changeLook(block);
    changeLook(block);
    this._giveCan(block);
    this._onFertilized();
    cutScene(
      this,
      delay(1),
      call(() => remark(this.nodeFlower2, SAYS.waited, 2)),
    );
  }

  /** It hovers up there already, and he begins where he only has to climb the can. */
  private _findDoor(): void {
    const { nodeBlossom: blossom, nodeDoorEnd: door } = this;
    this.find('doorLabelBody')!.active = false;
    door.active = true;
    door.y = DOOR_Y;
    cutScene(this, on(door, hover()));
    blossom.active = true;
    this.nodeRole.setPosition(blossom.x, blossom.y + 20);
  }

  /** In full bloom it bears a hero. */
  override _onFertilized(): void {
    this._growFlower2(() => (this.nodeBlossom.active = true));
  }

  // --- the door

  override _showDoor(): void {
    const { nodeDoorEnd: door, nodeCB: wings } = this;
    const doorway = door.getComponent(BoxCollider)!;
    doorway.enabled = false;
    if (this._progress) this._progress.bDoor = true;
    super._showDoor();
    wings.opacity = 0;
    wings.runAction(fadeIn(0.3));
    const rise = moveTo((DOOR_Y - door.y) / DOOR_SPEED, door.x, DOOR_Y);
    const arrive = call(() => (doorway.enabled = true));
    cutScene(this, delay(0.5), on(door, rise), arrive, on(door, hover()));
    cutScene(this, delay(1.2), say(this.nodeRole, SAYS.follow));
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: door } = this;
    cutScene(
      this,
      delay(LIFT.after),
      meanwhile(lastWord(door, SAYS.lift, { at: { x: 100, y: 8 }, toThe: 'right' })),
      on(door, moveBy(LIFT.seconds, 0, LIFT.height).ease(sineInOut)),
    );
  }

  // --- the can

  onTouchCan(event: EventTouchEx): void {
    if (this._bAction || event.name === 'moved') return;
    this._pressure?.stop();
    this.nodeCan.scale = 1;
    if (event.name === 'began') this._swell();
    else if (event.isClick() || event.isPull()) this._wonder();
  }

  private _wonder(): void {
    const about = this._isAboard ? 'swellsUnderHim' : 'swells';
    const line = SAYS[about][Math.min(this._slips[about], 1)];
    const isSaid = this._isAboard
      ? remark(this.nodeRole, line)
      : remark(this.node3, line, 1.8, BESIDE_CAN);
    if (isSaid) this._slips[about]++;
  }

  private get _isAboard(): boolean {
    const { node3: can, nodeRole: hero } = this;
    return Math.abs(hero.x - can.x) < ABOARD.x && Math.abs(hero.y - can.y) < ABOARD.y;
  }

  private _swell(): void {
    const swell = on(this.nodeCan, scaleTo(PRESSURE_TIME, 1.4, 1.25));
    this._pressure = cutScene(this, swell, call(this._launch.bind(this)));
  }

  private _launch(): void {
    const { node3: can, nodePQ: jet, nodeRole: hero } = this;
    this._bAction = true;
    sceneOf(this).context.found = { bDoor: this.nodeDoorEnd.active } satisfies Progress;
    this.nodeCan.scale = 1;
    jet.node.active = true;
    jet.setAnimation('pq00t03', false);
    jet.addAnimation('pq03', true);
    // Faster than any contact could push him.
    if (this._isAboard) this._role.setSpeed({ x: 0, y: (1.2 * LAUNCH.height) / LAUNCH.seconds });
    cutScene(
      this,
      sound(LAUNCH.sound),
      on(can, moveBy(LAUNCH.seconds, 0, LAUNCH.height)),
      until(() => hero.y < GROUND_Y + 10),
      say(hero, SAYS.over, { hold: 3 }),
    );
    const wonder = call(() => !this.nodeDoorEnd.active && remark(hero, SAYS.doorless, 2.5));
    cutScene(this, until(this._isOnCloud.bind(this)), wonder);
  }

  private _isOnCloud(): boolean {
    return this._role.jumpCount === 0 && Math.abs(this.nodeRole.y - this.nodeCloud.y) < 5;
  }
}

const hover = () => forever(seq(moveBy(0.5, 0, 10), moveBy(1, 0, -20), moveBy(0.5, 0, 10)));
