import { tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { burst } from '@/level/components/drops';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { cutScene, GROUND_Y, hush, onTap, remark, say, TRIED, wobble } from '@/level/kit';
import { Parachute } from '@/sets/parachute';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addBalloon } from '@/stages/mirror/kit';
import { DOWNSTAIRS } from './Updraft';

const POP_SOUND = 107;
const SAYS = {
  inTheAir: '脚不沾地，\n恕不开门！',
  heavy: '再多也飞不动…',
  sinking: '我先下去啦——',
  early: '别急，还没往下掉呢',
  follows: '等等我——',
  falling: '哇啊——\n背上还好沉！',
  kicking: '蹬不着地！\n背包——',
};
/** How much larger the place for a tap is while he falls: nobody has the time to aim at a rucksack. */
const IN_A_HURRY = 1.6;

/** 门飞不起来？ Without its balloons the door drops down a shaft. The hero follows, if he thinks of his rucksack. */
export class map510 extends mapBase {
  nodeBallon = bind();
  nodeBallonParent = bind();
  nodeDoorEnd = bind();
  nodeRoleTouchArea = bind();
  nodeShanParent = bind(Parachute);

  _bCameraMoved = false;
  /** He is over the shaft, or in it. */
  _bRoleFall = false;
  private _bDoorGone = false;
  private _bCried = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    this.nodeShanParent.strapOn(hero);
    this.nodeRoleTouchArea.parent = hero;
    onTap(this.nodeRoleTouchArea, () => this.touchRole());
    onTap(door, () => this.genBallon());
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

  // --- the hero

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
    remark(this.nodeRole, SAYS.falling, 3);
  }

  override jump(): void {
    if (!this._needsPack) {
      super.jump();
      return;
    }
    wobble(this.nodeShanParent.nodePack);
    remark(this.nodeRole, SAYS.kicking, 3);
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
    remark(this.nodeRole, SAYS.early);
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
