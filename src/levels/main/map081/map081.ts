import {
  type Action,
  all,
  call,
  color,
  delay,
  fadeIn,
  fadeOut,
  hide,
  meanwhile,
  moveBy,
  on,
  put,
  seq,
  until,
  WHITE,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  freeHero,
  hit,
  lockHero,
  lose,
  play,
  say,
  sound,
  walkTo,
  wobble,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { Dark } from '@/level/kit/dark';
import { onShot, STRIKE_SOUND, shoot } from '@/sets/guns';
import { screen } from '@/shell/frame/screen';
import { countDown, loseHat, rollBy } from './duel';

/** Pixels: by which the light may miss her, and by which the glasses are pulled before they come off. */
const BLINDS_WITHIN = 50;
const GLASSES = { pull: 50, from: { x: 0, y: -10 } };
/** How far the lamp runs to either side. */
const WIRE = 440;
const FADE_TIME = 0.3;
const IN_THE_DARK = color('#a9a2c8');
const SCREAM_SOUND = 146;
export const CHALLENGE = '你敢接受我\n的挑战吗？';

const offStage = () => screen.width / 2 + 200;

/** 西部牛仔的对决 Whether he accepts or not, she shoots first. But without her sunglasses she can't stand the light. */
export class map081 extends mapBase {
  nodeRolePos = bind();
  nodeRoleGirlPos = bind();
  nodeRoleMonster = bind();
  nodeRoleMonsterSpine = bind();
  nodeMoJing = bind();
  nodeHerHat = bind();
  nodeMaoZi = bind();
  nodeGun = bind();
  nodeBulletParent = bind();
  nodeNight = bind(Dark);
  nodeLight = bind();
  nodeGrass = bind();
  nodeButtons = bind(Choices);

  /** The sunglasses are off. */
  _bClothTakeDown = false;
  /** Both can be dragged while she waits for an answer. */
  _drags: Draggable[] = [];

  get isLit(): boolean {
    return Math.abs(this.nodeLight.x - this.nodeRoleGirlPos.x) <= BLINDS_WITHIN;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeRoleMonster.x = offStage();
    this.nodeButtons.onChoose((index) =>
      index === 0 ? this.onTouchButtonNo() : this.onTouchButtonOk(),
    );
    onShot(this.nodeRole, () => this._beShot());
    this.enterRoleGirl();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const isDark = this.nodeNight.node.opacity > 0 && !this.isLit;
    this.nodeRoleMonsterSpine.color = isDark ? IN_THE_DARK : WHITE;
  }

  // --- the challenge

  enterRoleGirl(): void {
    const { nodeRole: hero, nodeRolePos: mark, nodeRoleMonster: girl, nodeLight: light } = this;
    cutScene(
      this,
      until(() => hero.x >= mark.x),
      lockHero(),
      on(hero, put({ x: mark.x })),
      walkTo(girl, this.nodeRoleGirlPos),
      call(() => this.nodeNight.fall(FADE_TIME)),
      appear(light),
      on(light, put({ x: mark.x, opacity: 0 }), fadeIn(FADE_TIME)),
      delay(0.5),
      say(girl, CHALLENGE, { stays: true }),
      delay(1),
      call(() => this.nodeButtons.show()),
      delay(0.5),
      call(() => this._allowDrags()),
    );
  }

  uiFadeOut(): void {
    for (const drag of this._drags.splice(0)) drag.destroy();
    this.nodeButtons.hide();
    this.nodeNight.lift(FADE_TIME);
    this.nodeLight.runAction(fadeOut(FADE_TIME));
  }

  // --- both answers are wrong

  onTouchButtonNo(): void {
    this.uiFadeOut();
    cutScene(
      this,
      meanwhile(say(this.nodeRoleMonster, '你是\n逃不掉的！')),
      delay(0.5),
      ...this.playRoleGirlGun(),
    );
  }

  onTouchButtonOk(): void {
    this.uiFadeOut();
    cutScene(
      this,
      rollBy(this.nodeGrass),
      ...countDown(this.nodeRole, this.nodeRoleMonster, this.nodeMoJing),
      ...this.playRoleGirlGun(),
    );
  }

  playRoleGirlGun(): Action[] {
    const { nodeRoleMonster: girl } = this;
    const way = girl.x + offStage();
    return [
      appear(this.nodeGun),
      shoot(girl, this.nodeBulletParent, { speed: way, reach: way }),
      lose(1),
    ];
  }

  private _beShot(): void {
    this._role.holdPose('daodi1', false);
    cutScene(
      this,
      hit(this.nodeRole, { sound: STRIKE_SOUND, scale: 0.4 }),
      loseHat(this.nodeMaoZi, this.nodeRole),
    );
  }

  // --- the trick

  private _allowDrags(): void {
    const { nodeLight: light, nodeMoJing: glasses } = this;
    const slide = dragAndDrop(light, {
      axis: 'x',
      bounds: { left: -WIRE, right: WIRE },
      miss: 'stay',
      onTap: () => wobble(light),
      onMiss: () => this.checkRoleGirl(),
    });
    const pull = dragAndDrop(glasses, {
      onTap: () => wobble(glasses),
      onMove: () => this.onTouchCloth(pull),
    });
    this._drags = [slide, pull];
  }

  private onTouchCloth(pull: Draggable): void {
    const { nodeMoJing: glasses } = this;
    if (Math.hypot(glasses.x - GLASSES.from.x, glasses.y - GLASSES.from.y) < GLASSES.pull) return;
    this._bClothTakeDown = true;
    pull.destroy();
    glasses.runAction(seq(all(moveBy(FADE_TIME, 0, 50), fadeOut(FADE_TIME)), hide()));
    this.checkRoleGirl();
  }

  checkRoleGirl(): void {
    const girl = this.nodeRoleMonster;
    if (!this.isLit || !this._bClothTakeDown) return;
    this.uiFadeOut();
    cutScene(
      this,
      freeHero(),
      play(girl, 'daodi1', 'daodi2'),
      loseHat(this.nodeHerHat, girl),
      sound(SCREAM_SOUND),
      say(girl, '我的眼睛！\n啊~~~'),
    );
  }
}
