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
  type Node,
  on,
  seq,
  WHITE,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  appear,
  type CutScene,
  cutScene,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  hit,
  hopTo,
  lose,
  onTap,
  play,
  remark,
  say,
  sound,
  TRIED,
  walkTo,
  wobble,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { Dark } from '@/level/kit/dark';
import { onShot, STRIKE_SOUND, shoot } from '@/sets/guns';
import { screen } from '@/shell/frame/screen';
import { countDown, rollBy } from './countdown';

/** Pixels: by which the light may miss her, and by which the glasses are pulled before they come off. */
const BLINDS_WITHIN = 50;
const GLASSES = { pull: 50, from: { x: 0, y: -10 } };
/** How far the lamp runs to either side. */
const WIRE = 440;
const FADE_TIME = 0.3;
const IN_THE_DARK = color('#a9a2c8');
const SCREAM_SOUND = 146;
const CHALLENGE = '你敢接受我\n的挑战吗？';

/** From the mark under his feet, while a number stands above his head. */
const BESIDE_HIM = { at: { x: -64, y: 66 }, toThe: 'left' } as const;

const offStage = () => screen.width / 2 + 200;
/** Pixels from its owner, and the hop there. */
const HAT_FALL = { behind: 125, hop: { y: GROUND_Y + 20, seconds: 0.5, height: 110, angle: 0 } };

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

  _bRoleGirlEnter = false;
  /** The sunglasses are off. */
  _bClothTakeDown = false;
  private _bAnswered = false;
  private _scoffing: CutScene | null = null;
  private _lightDrag: Draggable | null = null;
  private _glassesDrag: Draggable | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeRoleMonster.x = offStage();
    this.nodeButtons.onChoose((index) =>
      index === 0 ? this.onTouchButtonNo() : this.onTouchButtonOk(),
    );
    onShot(this.nodeRole, () => this._beShot());
    const sun = this.find('sun')!;
    sun.on(TRIED, () =>
      remark(sun, this._bNight ? '我下班了，\n晚上找灯去~' : '别急，\n天还没黑呢'),
    );
  }

  private get _bNight(): boolean {
    return this.nodeNight.node.opacity > 0;
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bRoleGirlEnter) return;
    if (this.nodeRole.x >= this.nodeRolePos.x) this.enterRoleGirl();
  }

  // --- the challenge

  enterRoleGirl(): void {
    const { nodeRoleMonster: girl, nodeLight: light } = this;
    this._bRoleGirlEnter = true;
    this.disableRoleMove();
    this.nodeRole.x = light.x = this.nodeRolePos.x;
    light.opacity = 0;
    cutScene(
      this,
      walkTo(girl, this.nodeRoleGirlPos),
      call(() => this.nodeNight.fall(FADE_TIME)),
      appear(light),
      on(light, fadeIn(FADE_TIME)),
      call(() => this._shade()),
      delay(0.5),
      say(girl, CHALLENGE, { stays: true }),
      delay(1),
      call(() => this.nodeButtons.show()),
      delay(0.5),
      call(() => this._allowDrags()),
    );
  }

  uiFadeOut(): void {
    this._bAnswered = true;
    this._scoffing?.stop();
    this._lightDrag?.destroy();
    this._glassesDrag?.destroy();
    if (this.nodeButtons.isReady) this.nodeButtons.hide();
    this.nodeNight.lift(FADE_TIME);
    this.nodeLight.runAction(fadeOut(FADE_TIME));
    this._shade();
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
    onTap(this.nodeRole, () => remark(this.nodeRolePos, '我没带枪啊！', 1, BESIDE_HIM));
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
    const { nodeRole: hero, _role: role } = this;
    role.holdPose('daodi1', false);
    cutScene(
      this,
      hit(hero, { sound: STRIKE_SOUND, scale: 0.4 }),
      this._loseHat(this.nodeMaoZi, hero),
    );
  }

  /** It lands behind whoever falls, or its brim would stick in the ground. */
  private _loseHat(hat: Node, who: Node): Action {
    const x = who.x + Math.sign(who.x) * HAT_FALL.behind;
    return meanwhile(hopTo(hat, this, { x, ...HAT_FALL.hop }));
  }

  // --- the trick

  private _allowDrags(): void {
    this._lightDrag = dragAndDrop(this.nodeLight, {
      axis: 'x',
      bounds: { left: -WIRE, right: WIRE },
      miss: 'stay',
      onTap: () => wobble(this.nodeLight),
      onMove: () => this._shade(),
      onMiss: () => this.checkRoleGirl(),
    });
    this._glassesDrag = dragAndDrop(this.nodeMoJing, {
      onTap: () => wobble(this.nodeMoJing),
      onMove: () => this.onTouchCloth(),
    });
  }

  private onTouchCloth(): void {
    const { nodeMoJing: glasses } = this;
    if (Math.hypot(glasses.x - GLASSES.from.x, glasses.y - GLASSES.from.y) < GLASSES.pull) return;
    this._bClothTakeDown = true;
    this._glassesDrag?.destroy();
    glasses.runAction(seq(all(moveBy(FADE_TIME, 0, 50), fadeOut(FADE_TIME)), hide()));
    if (!this._isLit) this._scoff('我的墨镜！……\n幸好这边黑。');
    this.checkRoleGirl();
  }

  private get _isLit(): boolean {
    return Math.abs(this.nodeLight.x - this.nodeRoleGirlPos.x) <= BLINDS_WITHIN;
  }

  private _shade(): void {
    this.nodeRoleMonsterSpine.color = this._isLit || this._bAnswered ? WHITE : IN_THE_DARK;
  }

  checkRoleGirl(): void {
    if (this._isLit && this._bClothTakeDown) this._blind();
    else if (this._isLit && !this._bAnswered) this._scoff('哼，一点\n都不刺眼。');
  }

  private _scoff(line: string): void {
    this._scoffing?.stop();
    const girl = this.nodeRoleMonster;
    this._scoffing = cutScene(
      this,
      say(girl, line, { hold: 1.3 }),
      say(girl, CHALLENGE, { stays: true }),
    );
  }

  private _blind(): void {
    const girl = this.nodeRoleMonster;
    this.uiFadeOut();
    this.enableRoleMove();
    cutScene(
      this,
      play(girl, 'daodi1', 'daodi2'),
      this._loseHat(this.nodeHerHat, girl),
      sound(SCREAM_SOUND),
      say(girl, '我的眼睛！\n啊~~~'),
    );
  }
}
