import { RigidBody, tweenTo, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { cutScene, onTap, remark, say, startOver, wobble } from '@/level/kit';
import { Parachute } from '@/sets/parachute';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addBalloon } from '@/stages/mirror/kit';
import { DOWNSTAIRS, FLOOR } from './Updraft';

/** Out of reach of any leap from the rim. */
export const DOOR = { x: 285, y: -10 };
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
  /** He is in the shaft. */
  _bRoleFall = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero } = this;
    this.nodeShanParent.strapOn(hero);
    this.nodeRoleTouchArea.parent = hero;
    onTap(this.nodeRoleTouchArea, () => this.touchRole());
    onTap(this.nodeDoorEnd, () => this.genBallon());
    hero.on(HeroEvent.toGround, () => this.nodeShanParent.fold());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { nodeDoorEnd: door } = this;
    // However many balloons it has to one side, they don't carry it to the rim, nor up again once it is down.
    door.x = DOOR.x;
    if (door.y < FLOOR + 1) door.getComponent(RigidBody)!.type = 'static';
    this.refreshCamera();
    // Up here it takes nobody in: he could fall into it without his canopy.
    door.getComponent(GameBodyMsg)!.enabled = this._bCameraMoved;
  }

  refreshCamera(): void {
    const { height } = mgrDirector;
    if (this._bCameraMoved || !this.nodeShanParent.isOpen || this.nodeRole.y > -height / 2) return;
    this._bCameraMoved = true;
    this._role.bottomLimit = -height - 60;
    this.getCameraNode().runAction(tweenTo(0.5, { y: DOWNSTAIRS }));
    this._missDoor();
  }

  /** From the floor of the cave no finger reaches balloons that still hold it up there. */
  private _missDoor(): void {
    const isOutOfReach = () => !this.nodeShanParent.isOpen && this.nodeDoorEnd.y > DOWNSTAIRS / 2;
    cutScene(this, until(isOutOfReach), say(this.nodeRole, startOver('门还在上面飘着……\n重来吧')));
  }

  genBallon(): void {
    const { nodeDoorEnd: door } = this;
    wobble(door);
    addBalloon(this.nodeBallon, this.nodeBallonParent, door);
    remark(door, '再多也飞不动……', 1.4, { below: true });
  }

  /** No late jump. */
  onMsgGameMap1(): void {
    this._role.spendJump();
    this._bRoleFall = true;
    this.nodeRoleTouchArea.scale = IN_A_HURRY;
  }

  touchRole(): void {
    const parachute = this.nodeShanParent;
    if (parachute.isOpen || this._role.bHelpless || this._bCameraMoved) return;
    if (this._bRoleFall) parachute.open();
    else wobble(parachute.nodePack);
  }
}
