import { call, delay, destroySelf, type Node, on, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { type CutScene, cutScene, face, onTap, remark, walkTo, wobble } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { addCopy, dropsOnto } from '@/stages/mirror/kit';
import { Stack } from './Stack';

/** Seconds between two doubles. */
const SPACING = 4;
const STACKED_SOUND = 170;

/** 顶天立地 The sky has gone too far up, and the door with it. One hero can't reach it; three on top of each other can. */
export class map511 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind(GameDoor);
  nodeRoleParent = bind();
  nodeRoleTemp = bind();

  private _stack: Stack = null!;
  private _pause: CutScene | null = null;
  /** The doubles that are about, each with what he is up to. */
  private readonly _strollers = new Map<Node, CutScene>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._stack = this.nodeRole.addComponent(Stack);
    onTap(this.nodeDoorFalse.node, () => this.onTouchDoorFalse());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    for (const [double, stroll] of this._strollers) {
      if (!double.isValid) this._strollers.delete(double);
      else if (dropsOnto(this._role, double)) this._standOn(double, stroll);
    }
  }

  onTouchDoorFalse(): void {
    const { nodeDoorFalse: door } = this;
    if (this._pause?.isPlaying) {
      wobble(door.node);
      remark(door.node, '排队！一个一个来');
      return;
    }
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
    const { position } = this.nodeDoorFalse.node;
    const props = { name: 'double', position, scale: 0 };
    const double = addCopy(this.nodeRoleTemp, props, this.nodeRoleParent);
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
    mgrSound.play(STACKED_SOUND);
  }

  onMsgGameEnd(): void {
    this._stack.part(this.nodeRoleParent);
  }
}
