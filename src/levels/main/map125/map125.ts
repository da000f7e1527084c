import {
  type Action,
  call,
  delay,
  fadeIn,
  meanwhile,
  moveTo,
  on,
  put,
  Sprite,
  tweenBy,
} from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import {
  ActionPad,
  type AreaWatch,
  type CutScene,
  clearRolePhysic,
  cutScene,
  GROUND_Y,
  lockHero,
  onTap,
  play,
  pose,
  recoverRolePhusic,
  remark,
  say,
  sound,
  walkTo,
  watchAreas,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { Fragile } from '@/level/kit/rooms';
import { comeIn, fetchBack, isOnSofa, refuse } from './girl';
import { Hood } from './Hood';
import { steam } from './steam';

const SNIP_SOUND = 300;
/** The y at which he sits in the chair. */
const IN_CHAIR = GROUND_Y + 36;

/** 不想剪头发 No haircut of his will ever please her. Under a hood of her own she has no eyes for him. */
export class map125 extends mapBase {
  nodeGirl = bind();
  nodeCurls = bind();
  nodeSofa = bind();
  nodeNpc = bind();
  nodeMenSpine = bind(GameDoor);
  nodeChair = bind();
  nodeWall = bind();
  nodeButtons = bind(Choices);
  nodeHair = bind(Sprite);
  nodeYanTF = bind();
  nodeBulb = bind(Fragile);
  nodeLighting = bind();
  nodeDengZhao = bind(Hood);
  nodeLine = bind();
  buttonOpen = bind(ActionPad);

  /** What she says whenever she sits down again. */
  girlSpeakText = '不剪好头发不准走！！！';
  npcSpeakText = ['本店的离子烫可是一绝!', '美女要办卡吗？'];
  /** He is in the chair, and nothing has been done to him yet. */
  _bIsJian = false;
  private _startX = 0;
  private _areas: AreaWatch = null!;
  /** What is being done to his hair. */
  private _treatment: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeBulb: bulb } = this;
    this._startX = this.nodeRole.x;
    this._areas = watchAreas(this, this.buttonOpen, [
      {
        at: this.nodeChair,
        when: () => !this.controls.isLocked('jump'),
        act: () => this.onTouchButtonOpen(),
      },
      { at: this.nodeWall, enter: () => this._onCaught() },
    ]);
    this.nodeButtons.onChoose((index) => this.onTouchButton(index + 1));
    onTap(bulb.node, () => this._btangtouing || bulb.tap(() => this._onBulbBroken()));
    registerTouchHandler(bulb.node, (event) => {
      if (event.isPull()) remark(this.nodeNpc, '拔不下来的，\n可别敲碎了！');
    });
    this.onGameStart();
  }

  // --- he lies on the floor, until the player moves him

  onGameStart(): void {
    this.disableRoleMove();
    this._role.holdPose('daodi2');
    cutScene(this, ...comeIn(this, this.nodeMenSpine), this._comeRound());
  }

  private _onCaught(): void {
    if (this.controls.isLocked('jump')) return;
    cutScene(this, lockHero(), ...fetchBack(this, this._startX), this._comeRound());
  }

  private _comeRound(): Action {
    return call(() => {
      this._role.bHelpless = false;
      this.enableRoleMove();
      this.controls.onFirstMove(() => this._role.dropPose());
    });
  }

  // --- the chair

  onTouchButtonOpen(): void {
    const { nodeRole: hero } = this;
    this._bIsJian = true;
    clearRolePhysic(hero);
    this._treat(
      lockHero(),
      on(hero, moveTo(0.1, this.nodeChair.x, IN_CHAIR)),
      pose(hero, 'kanshu_idle'),
      delay(0.5),
      call(() => this.nodeButtons.show()),
    );
  }

  onTouchButton(style: number): void {
    const { nodeRole: hero, nodeNpc: barber, nodeYanTF: cloud } = this;
    this._leaveChoice();
    this._treat(
      play(barber, 'jj_atk'),
      on(cloud, put({ x: hero.x, y: hero.y + hero.height + 20, opacity: 255 })),
      delay(1),
      sound(SNIP_SOUND),
      this.cutHair(style),
      delay(1),
      on(cloud, put({ opacity: 0 })),
      play(barber, 'idle'),
      delay(0.2),
      on(hero, moveTo(0.2, hero.x, GROUND_Y)),
      pose(hero, 'idle'),
      delay(0.5),
      walkTo(hero, this.nodeSofa.x + 80, { seconds: 2 }),
      refuse(this),
      delay(0.5),
      call(() => this._release()),
    );
  }

  /** He sits in the chair, or something is done to his hair. */
  private get _btangtouing(): boolean {
    return this._bIsJian || !!this._treatment?.isPlaying;
  }

  private _treat(...steps: Action[]): void {
    this._stopTreatment();
    this._treatment = cutScene(this, ...steps);
  }

  private _stopTreatment(): void {
    if (this._treatment?.isPlaying) this._treatment.stop();
  }

  cutHair(style: number): Action {
    return call(() => (this.nodeHair.path = `2d/map125/hair${style}`));
  }

  private _leaveChoice(): void {
    if (this._bIsJian) this.nodeButtons.hide();
    this._bIsJian = false;
  }

  private _release(): void {
    recoverRolePhusic(this.nodeRole);
    this._role.dropPose();
    this.enableRoleMove();
  }

  // --- the hood

  private _onBulbBroken(): void {
    this.nodeLighting.active = false;
    this.nodeDengZhao.loosen([
      { at: this.nodeChair, reach: 40, onCovered: () => this._bIsJian && this._permHero() },
      {
        at: this.nodeSofa,
        reach: 20,
        onCovered: () => isOnSofa(this.nodeGirl) && this.onTangTou(),
      },
    ]);
  }

  private _permHero(): void {
    const { nodeDengZhao: hood } = this;
    hood.isTouchDengZhao = true;
    this._leaveChoice();
    this._treat(
      steam(this.nodeLine, this.nodeRole),
      delay(1.5),
      call(() => (hood.isTouchDengZhao = false)),
      this.cutHair(0),
      delay(0.5),
      on(hood.node, tweenBy(0.5, { height: -50 })),
      call(() => this._release()),
    );
  }

  onTangTou(): void {
    const { nodeGirl: girl, nodeNpc: barber } = this;
    const bWasBusy = this._btangtouing;
    this.nodeDengZhao.isTouchDengZhao = true;
    this._areas.enabled = false;
    this.buttonOpen.hide();
    this._stopTreatment();
    this._leaveChoice();
    this.nodeYanTF.opacity = 0;
    if (bWasBusy) this._release();
    cutScene(
      this,
      play(girl, 'shafa_idle'),
      meanwhile(on(this.nodeCurls, fadeIn(2))),
      delay(0.2),
      walkTo(barber, girl.x + 120, { seconds: 1 }),
      delay(0.3),
      steam(this.nodeLine, girl, true),
      say(barber, this.npcSpeakText, { open: 0.2, hold: 0.8, close: 0 }),
    );
  }
}
