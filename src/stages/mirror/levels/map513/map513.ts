import { call, fadeIn, fadeOut, on, Skeleton, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  freeHero,
  hush,
  lockHero,
  onTap,
  remark,
  wobble,
} from '@/level/kit';
import { DoorGardenLevel } from '@/sets/aqueduct/DoorGardenLevel';
import { mgrSound } from '@/shell/sound/mgrSound';

/** The camera's y in the south. */
const UP = 768;
/** Pixels from the middle of a door within which he is in it, and before the upper one at which he comes out. */
const DOORWAY = 40;
const DOORSTEP = 100;
const SOUND = { gate: 103, tap: 110 };
const SAYS = {
  dry: '这儿不是南方，\n哪来的水？',
  can: '水壶太沉，拿不动，\n浇不到啊……',
  flowing: '来水了！',
};

/** 真 南水北调 The tower is dry and the can out of reach. The true south lies behind the blue door, a screen higher. */
export class map513 extends DoorGardenLevel {
  nodeDoorFalse1 = bind(GameDoor);
  nodeDoorFalse2 = bind(GameDoor);
  nodeMenWater = bind(Skeleton);
  nodeTank = bind();
  nodeTap = bind();

  /** The lower door is open for him. */
  _bDoorOpen = false;
  private _trip: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeDoorFalse2.node, this.onTouchDoor, this);
    registerTouchHandler(this.node3, this.onTouchCan, this);
    onTap(this.nodeTank, () => this.onTouchTank());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.waterSwitch]]: this.onMsgGameSwitch,
    });
  }

  // --- water

  /** Whether it is tapped or pulled towards the flower. */
  onTouchCan(event: EventTouchEx): void {
    if (!event.isClick() && !event.isPull()) return;
    if (event.isPull()) wobble(this.node3);
    remark(this.nodeRole, SAYS.can, 2.4, { about: this.node3 });
  }

  onTouchTank(): void {
    this.nodeMenWater.setAnimation('open', false);
    this.nodeMenWater.addAnimation('close', false);
    mgrSound.play(SOUND.gate);
    remark(this.nodeRole, SAYS.dry, 2.2);
  }

  onMsgGameSwitch(payload: { bOpend?: boolean } | undefined): void {
    wobble(this.nodeTap);
    mgrSound.play(SOUND.tap);
    if (payload?.bOpend) remark(this.nodeRole, SAYS.flowing, 2);
  }

  // --- there and back

  onTouchDoor(): void {
    if (this._bDoorOpen || this._trip?.isPlaying) return;
    this._bDoorOpen = true;
    this.nodeDoorFalse2.doOpen();
  }

  /** He may be standing in the door already when it opens. */
  override update(dt: number): void {
    super.update(dt);
    if (!this._bDoorOpen) return;
    const { nodeRole: hero, nodeDoorFalse1: upper, nodeDoorFalse2: lower } = this;
    if (Math.abs(hero.x - lower.node.x) > DOORWAY || hero.y > lower.node.y + DOORWAY) return;
    this._bDoorOpen = false;
    this._travel(lower, upper, UP, upper.node.x - DOORSTEP);
  }

  onMsgGameMap3(): void {
    const { nodeDoorFalse1: upper, nodeDoorFalse2: lower } = this;
    if (!this._trip?.isPlaying) this._travel(upper, lower, 0, lower.node.x);
  }

  private _travel(from: GameDoor, to: GameDoor, cameraY: number, x: number): void {
    const { nodeRole: hero } = this;
    from.doOpen();
    this._trip = cutScene(
      this,
      lockHero(),
      hush(hero),
      hush(this.nodeFlower2),
      on(hero, fadeOut(0.3)),
      call(() => from.doClose()),
      call(() => {
        hero.setPosition(x, to.node.y);
        this._role.setSpeed({ x: 0, y: 0 });
      }),
      on(this.getCameraNode(), tweenTo(0.5, { y: cameraY })),
      call(() => to.doOpen()),
      on(hero, fadeIn(0.3)),
      call(() => to.doClose()),
      freeHero(),
    );
  }
}
