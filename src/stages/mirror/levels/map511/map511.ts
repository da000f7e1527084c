import { call, clone, delay, destroySelf, type Node, on, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  face,
  onTap,
  rattle,
  remark,
  say,
  walkTo,
  wobble,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { dropsOnto } from '@/stages/mirror/kit';
import { Stack } from './Stack';

/** Seconds between two doubles. */
const SPACING = 4;
const SOUND = { knock: 106, stacked: 170 };
/** Pixels from the exit within which a jump is meant for it. */
const UNDER_THE_DOOR = 130;
/** Seconds after a jump at which he is clear of the door's bubble. */
const FALLING = 0.9;
/** Pixels beside the middle of the full door, seconds for which he waits there to be let in, and until it says more. */
const DOORWAY = { beside: 40, patience: 1.5, pause: 2.5 };
const SAYS = {
  crowded: '里面好挤呀…',
  wait: '排队！一个一个来',
  full: ['别挤，\n里面满员啦！', '进不来的~\n敲敲门，我们出来'],
  tooShort: ['这回天太高，\n顶不着啦~', '还差一点点~'],
};

/** 顶天立地 The sky has gone too far up, and the door with it. One hero can't reach it; three on top of each other can. */
export class map511 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind(GameDoor);
  nodeRoleParent = bind();
  nodeRoleTemp = bind();

  private _stack: Stack = null!;
  private _knocking: CutScene | null = null;
  private _pause: CutScene | null = null;
  private _waitsFor = 0;
  /** Times that he has been told. */
  private _waits = 0;
  /** The doubles that are about, each with what he is up to. */
  private readonly _strollers = new Map<Node, CutScene>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const door = this.nodeDoorFalse.node;
    const knock = call(() => rattle(door, SOUND.knock));
    this._stack = this.nodeRole.addComponent(Stack);
    this._knocking = cutScene(this, delay(2), knock, say(door, SAYS.crowded, { hold: 2 }));
    onTap(door, () => this.onTouchDoorFalse());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    for (const [double, stroll] of this._strollers) {
      if (!double.isValid) this._strollers.delete(double);
      else if (dropsOnto(this._role, double)) this._standOn(double, stroll);
    }
    if (!this._pause) this._waitAtDoor(dt);
  }

  /** Until somebody has come out, who wants to go in hears that he has to knock. */
  private _waitAtDoor(dt: number): void {
    const door = this.nodeDoorFalse.node;
    const isInDoorway = Math.abs(this.nodeRole.x - door.x) < DOORWAY.beside;
    this._waitsFor = isInDoorway && !this._role.bMoving ? this._waitsFor + dt : 0;
    if (this._waitsFor < DOORWAY.patience) return;
    if (!remark(door, SAYS.full[Math.min(this._waits, 1)], 2)) return;
    this._waits++;
    this._waitsFor = -DOORWAY.pause;
  }

  override jump(): void {
    super.jump();
    const line = SAYS.tooShort[this._stack?.companyRoles.length];
    const isUnder = line && Math.abs(this.nodeRole.x - this.nodeDoorEnd.x) < UNDER_THE_DOOR;
    if (!isUnder) return;
    const mock = call(() => remark(this.nodeDoorEnd, line));
    cutScene(this, delay(FALLING), mock);
  }

  onTouchDoorFalse(): void {
    const { nodeDoorFalse: door } = this;
    if (this._pause?.isPlaying) {
      wobble(door.node);
      remark(door.node, SAYS.wait);
      return;
    }
    this._knocking?.stop();
    this._pause = cutScene(this, delay(SPACING));
    door.doOpen();
    cutScene(
      this,
      delay(0.3),
      call(() => this._letOut()),
      delay(0.3),
      call(() => door.doClose()),
    );
  }

  private _letOut(): void {
    const double = clone(this.nodeRoleTemp);
    double.name = 'double';
    double.position = this.nodeDoorFalse.node.position;
    double.scale = 0;
    double.active = true;
    this.nodeRoleParent.addChild(double);
    const stroll = cutScene(
      double,
      on(double, scaleTo(0.3, 1)),
      delay(1.5),
      face(double, 'left'),
      delay(1.5),
      walkTo(double, -mgrDirector.fullWidth / 2 - 100, { speed: 400 }),
      on(double, destroySelf()),
    );
    this._strollers.set(double, stroll);
  }

  private _standOn(double: Node, stroll: CutScene): void {
    stroll.stop();
    this._strollers.delete(double);
    this._stack.add(double);
    mgrSound.play(SOUND.stacked);
  }

  onMsgGameEnd(): void {
    this._stack.part(this.nodeRoleParent);
  }
}
