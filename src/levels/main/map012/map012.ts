import { on, RigidBody, rotateTo, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, freeze, GROUND_Y, onLetGo, Remarks, say, thinkBack, wobble } from '@/level/kit';
import { SHORE_X } from '@/sets/seaside';

/** px/s downwards, a tenth of a second after the last step on the shore. */
const TOO_LATE = 100;
/** Pixels around the shore's edge within which the falling door catches on it, and px/s with which it hops on land. */
const EDGE = { from: -10, to: 56, height: 25 };
const HOP = { x: -130, y: 190 };
/** Pixels from the shore at which it scrapes along the soil, and px/s with which it bumps off. */
const SCRAPES = 24;
const BUMP = { x: 170, y: 60 };
/** What the door calls at one push after another. */
const PUSHED = ['呜呼~', '再高点！\n再高点！', '哇！都能看见\n岸上的你啦！'];

/** 荡秋千 The door hangs too far out. Pushed like a swing it comes near; whoever pulls the bow has seen the last of it. */
export class map012 extends mapBase {
  nodeDoorEnd = bind();

  private readonly _pushed = new Remarks(PUSHED);
  private _bUntied = false;
  private _bCaught = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
    thinkBack(this, '秋千不推，\n怎么会荡？');
    onLetGo(this.nodeDoorEnd, () => this._pushed.by(this.nodeDoorEnd, 1, { below: true }));
  }

  /** From below the ledge he would reach the door at rest. */
  override jump(): void {
    if (this._role.velocity.y > -TOO_LATE) super.jump();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    if (!this._bUntied && !this.find('knot')!.active) this._fall();
    if (this._bUntied && !this._bCaught) this._catchOnEdge();
    if (this.nodeDoorEnd.worldPosition.y < 0) this.sendMsg(GameMsgStrs[GameMsgIds.dead]);
  }

  private _fall(): void {
    this._bUntied = true;
    const door = this.nodeDoorEnd;
    cutScene(this, on(door, rotateTo(0.6, 0)));
    cutScene(
      this,
      say(door, '我的蝴蝶结！', { open: 0.1 }),
      until(() => this._isAshore),
      say(door, '咦，飞上岸了？\n那……请进', { hold: 2 }),
    );
  }

  /** It tips onto the shore if it comes down on the very edge, and doesn't slide down before the soil. */
  private _catchOnEdge(): void {
    const body = this.nodeDoorEnd.getComponent(RigidBody)!;
    const { x, y } = this.nodeDoorEnd;
    const [beside, above] = [x - SHORE_X, y - GROUND_Y];
    const isOnEdge = above > 0 && above < EDGE.height && beside > EDGE.from && beside < EDGE.to;
    const isScraping = above <= 0 && beside > 0 && beside < SCRAPES;
    if (body.linearVelocity.y >= 0 || !(isOnEdge || isScraping)) return;
    this._bCaught = true;
    wobble(this.nodeDoorEnd);
    body.linearVelocity = isOnEdge ? HOP : BUMP;
  }

  /** Let go at the top of its swing, it lands on its foot and not in the sea. */
  private get _isAshore(): boolean {
    const { node, linearVelocity } = this.nodeDoorEnd.getComponent(RigidBody)!;
    return Math.abs(node.y - GROUND_Y) < 5 && Math.abs(linearVelocity.y) < 5;
  }

  /** Both stay where they met. */
  onMsgGameEnd(): void {
    this.cancelUserControl();
    freeze(this.nodeRole, this.nodeDoorEnd);
  }
}
