import { BoxCollider, call, delay, type Node, RigidBody } from '@/engine';
import { bind, NodeGroup } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, puff, Speech } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { Footprint } from '@/sets/gorge';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** The gorge reaches so far to both sides of the middle. */
export const GORGE = 260;
/** Pixels from the screen's lower edge at which he is still seen between the pads. */
const IN_SIGHT = 40;

/**
 * 梯云纵 Forebears are left as before, but they fall with whoever steps on them. It is the pause that helps: he rests
 * on a cloud, and jumps on from there.
 */
export class map524 extends mapBase {
  nodeBubble = bind(Speech);
  nodeCloud = bind();

  _originGravityScale = 0;
  /** Pixels by which the camera has gone down to him. */
  private _sunk = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._originGravityScale = this._role.weight;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.btnRestart]]: this.onMsgGameBtnRestart,
      [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause,
      [GameMsgStrs[GameMsgIds.pauseEnd]]: this.onMsgGamePauseEnd,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  // --- the pause

  onMsgGameBtnPause(): void {
    const { _role: role, nodeRole: hero, nodeCloud: cloud } = this;
    if (role.bHelpless) return;
    this.nodeBubble.hush();
    cloud.active ||= role.jumpCount > 0 || (Math.abs(hero.x) < GORGE && hero.y < GROUND_Y - 5);
    cloud.position = hero.position;
    this.disableRoleMove();
    role.weight = 0;
    role.setSpeed({ x: 0, y: 0 });
    this._sink(Math.max(this._sunk, this._depth));
  }

  /** How far the camera has to go down to keep him in sight. */
  private get _depth(): number {
    return Math.max(0, IN_SIGHT - mgrDirector.fullHeight / 2 - this.nodeRole.y);
  }

  private _sink(depth: number): void {
    this.getCameraNode().y += this._sunk - depth;
    this._sunk = depth;
  }

  /** The camera comes up again with him, but doesn't follow his fall. */
  override update(dt: number): void {
    super.update(dt);
    if (this._role) this._sink(Math.min(this._sunk, this._depth));
  }

  onMsgGamePauseEnd(): void {
    this.enableRoleMove();
    this._role.jumpCount = 0;
    this._role.tryToPlayIdle();
  }

  override leftBegin(): void {
    super.leftBegin();
    this._goOn();
  }

  override rightBegin(): void {
    super.rightBegin();
    this._goOn();
  }

  override jump(): void {
    super.jump();
    this._goOn();
  }

  private _goOn(): void {
    const { nodeCloud: cloud, _role: role } = this;
    if (!role || role.bHelpless || role.weight !== 0) return;
    role.weight = this._originGravityScale;
    if (cloud.active) puff(cloud, cloud.worldPosition, null);
    cloud.active = false;
  }

  // --- the forebears

  onMsgGameBtnRestart(): void {
    const { x, y } = this.nodeRole;
    mgrGame.addMap025Arr({ x, y });
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const forebear = payload!.selfCollider!.node;
    forebear.getComponent(Footprint)!.useUp();
    cutScene(
      this,
      delay(0),
      call(() => embody(forebear)),
    );
    if (Math.abs(forebear.x) < GORGE) this.nodeBubble.say('前辈靠不住啦！');
  }
}

/** He gets a body, and with it his weight. */
function embody(forebear: Node): void {
  forebear.active = false;
  forebear.group = NodeGroup.company;
  forebear.getComponent(RigidBody)!.type = 'dynamic';
  forebear.getComponent(BoxCollider)!.sensor = false;
  forebear.active = true;
}
