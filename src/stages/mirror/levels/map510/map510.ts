import {
  backOut,
  call,
  delay,
  meanwhile,
  moveBy,
  on,
  put,
  quadOut,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { burst } from '@/level/components/drops';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  appear,
  cutScene,
  GROUND_Y,
  hush,
  isSpeaking,
  lastWord,
  onTap,
  Remarks,
  remark,
  type Saying,
  say,
  setBodily,
  sound,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { Parachute } from '@/sets/parachute';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addBalloon } from '@/stages/mirror/kit';
import { DOWNSTAIRS } from './Updraft';

const POP_SOUND = 107;
const CANOPY_SOUND = 144;
/** Where the canopy isn't. */
const BESIDE: Saying = { at: { x: 46, y: 96 }, toThe: 'right' };
const SAYS = {
  inTheAir: '脚不沾地，\n恕不开门！',
  heavy: '再多也飞不动…',
  pulled: ['别拽！\n我这是被气球绑架了', '跟气球说去，\n它们劲儿比你大'],
  sinking: '我先下去啦——',
  early: '别急，还没往下掉呢',
  follows: '等等我——',
  falling: '哇啊——\n背上还好沉！',
  kicking: '蹬不着地！\n背包——',
};
/** Once the card of the win is open, the door has a try at his rucksack. */
const RELAUNCH = {
  after: 0.7,
  seconds: 2.5,
  height: 70,
  line: '谁说门飞不起来？\n背包借我用用~',
};
/** How much larger the place for a tap is while he falls: nobody has the time to aim at a rucksack. */
const IN_A_HURRY = 1.6;

/** 门飞不起来？ Without its balloons the door drops down a shaft. The hero follows, if he thinks of his rucksack. */
export class map510 extends mapBase {
  nodeBallon = bind();
  nodeBallonParent = bind();
  nodeCanopy = bind();
  nodeDoorEnd = bind();
  nodeRoleTouchArea = bind();
  nodeShanParent = bind(Parachute);

  _bCameraMoved = false;
  /** He is over the shaft, or in it. */
  _bRoleFall = false;
  private _bDoorGone = false;
  private _bCried = false;
  private readonly _protests = new Remarks(SAYS.pulled);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    this.nodeShanParent.strapOn(hero);
    this.nodeRoleTouchArea.parent = hero;
    onTap(this.nodeRoleTouchArea, () => this.touchRole());
    onTap(door, () => this.genBallon());
    registerTouchHandler(door, (event) => event.isPull() && this._resist());
    door.on(TRIED, () => remark(door, SAYS.inTheAir, 1.4, { below: true }));
    hero.on(HeroEvent.toGround, this.onLanded, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    this.refreshCamera();
    this._cryForHelp();
    if (this._bDoorGone || this.nodeDoorEnd.y > GROUND_Y - 120) return;
    this._bDoorGone = true;
    if (isSpeaking(this.nodeRole)) return;
    cutScene(this, say(this.nodeDoorEnd, this._bCameraMoved ? SAYS.follows : SAYS.sinking));
  }

  refreshCamera(): void {
    const { height } = mgrDirector;
    if (this._bCameraMoved || !this.nodeShanParent.isOpen || this.nodeRole.y > -height / 2) return;
    this._bCameraMoved = true;
    this._role.bottomLimit = -height - 60;
    this.getCameraNode().runAction(tweenTo(0.5, { y: DOWNSTAIRS }));
  }

  // --- the door

  genBallon(): void {
    const { nodeDoorEnd: door } = this;
    wobble(door);
    // Down there a balloon would carry it out of reach for good.
    if (this._bCameraMoved) return;
    addBalloon(this.nodeBallon, this.nodeBallonParent, door);
    remark(door, SAYS.heavy, 1.4, { below: true });
  }

  private _resist(): void {
    if (!this._bDoorGone) this._protests.by(this.nodeDoorEnd, 1.6, { below: true });
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: door, nodeCanopy: canopy } = this;
    const { after, seconds, height, line } = RELAUNCH;
    cutScene(
      this,
      delay(after),
      vanish(this.nodeShanParent.nodePack),
      appear(canopy),
      sound(CANOPY_SOUND),
      on(canopy, put({ scale: 0 }), scaleTo(0.4, 1).ease(backOut)),
      call(() => setBodily(door, false)),
      meanwhile(lastWord(door, line, BESIDE)),
      on(door, moveBy(seconds, 0, height).ease(quadOut)),
    );
  }

  /** Door and canopy. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 110, width: 800 };
  }

  // --- the hero

  /** One voice at a time: his matters more. */
  private _exclaim(line: string, hold?: number): void {
    if (remark(this.nodeRole, line, hold)) cutScene(this, hush(this.nodeDoorEnd));
  }

  /** No late jump. */
  onMsgGameMap1(): void {
    this._role.spendJump();
    this._bRoleFall = true;
    this.nodeRoleTouchArea.scale = IN_A_HURRY;
  }

  private get _needsPack(): boolean {
    return this._bRoleFall && !this.nodeShanParent.isOpen && !this._role.bHelpless;
  }

  /** On his way down the shaft. */
  private _cryForHelp(): void {
    if (this._bCried || !this._needsPack || this.nodeRole.y > GROUND_Y) return;
    this._bCried = true;
    wobble(this.nodeShanParent.nodePack);
    this._exclaim(SAYS.falling, 3);
  }

  override jump(): void {
    if (!this._needsPack) {
      super.jump();
      return;
    }
    wobble(this.nodeShanParent.nodePack);
    this._exclaim(SAYS.kicking, 3);
  }

  touchRole(): void {
    const parachute = this.nodeShanParent;
    if (parachute.isOpen || this._role.bHelpless || this._bCameraMoved) return;
    if (this._bRoleFall) {
      parachute.open();
      cutScene(this, hush(this.nodeRole));
      return;
    }
    wobble(parachute.nodePack);
    this._exclaim(SAYS.early);
  }

  /** On the floor of the cave, or back on a rim. No finger reaches the balloons from below, so they burst. */
  onLanded(): void {
    this._bRoleFall = false;
    this._bCried = false;
    this.nodeRoleTouchArea.scale = 1;
    this.nodeShanParent.fold();
    if (!this._bCameraMoved) return;
    for (const { node } of this.getComponentsInChildren(GameClickBalloon)) {
      if (node.activeInScene) burst(node, POP_SOUND);
    }
  }
}
