import {
  all,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeOut,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  seq,
  tweenTo,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  GROUND_Y,
  onTap,
  remark,
  sound,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { addCopy } from '@/stages/mirror/kit';

const SOUND = { shatter: 270, strike: 300, stop: 107 };
/** Heights to which the ceiling creeps, and then snaps. */
const CEILING = { creep: 100, snap: 5 };
/** Strikes that a spike survives. */
const TOUGHNESS = 3;
/** Height up to which the glass stands firmly enough to bear the ceiling. */
const STANDING = -100;

/**
 * 易碎品的作用 At his first step the spiked ceiling comes down. The looking glass that he came out of would bear it,
 * but not on a point: so first it has to knock one off.
 */
export class map538 extends mapBase {
  nodeDead = bind();
  nodeDeadBad = bind();
  nodeDoorBad = bind();
  nodeDoorHold = bind();
  nodeDrop = bind();
  nodeFire = bind();
  nodeGroudTop = bind();

  private _trap: CutScene | null = null;
  private _bFast = false;
  private _bFallDown = false;
  private readonly _frictionCount = new Map<Node, number>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const glass = this.nodeDoorHold;
    onTap(glass, () => glass.emit(TRIED));
    this.controls.onFirstMove(() => this.tryStartGame());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  tryStartGame(): void {
    const { nodeGroudTop: ceiling } = this;
    this._trap = cutScene(
      this,
      on(ceiling, tweenTo(2, { y: CEILING.creep })),
      call(() => (this._bFast = true)),
      on(ceiling, tweenTo(0.3, { y: CEILING.snap })),
      call(() => (this._bFallDown = true)),
    );
  }

  onMsgGameMap1(touch?: TriggerPayload): void {
    const node = touch?.otherCollider?.node;
    if (!node || this._bFallDown) return;
    if (node.name === 'deadBad' && this.nodeDoorHold.y <= STANDING) this._stopTrap();
    if (node.name !== 'dead') return;
    if (this._bFast) this._shatter();
    else this._strike(node);
  }

  private _strike(spike: Node): void {
    const strikes = (this._frictionCount.get(spike) ?? 0) + 1;
    const { x, y } = spike.worldPosition;
    this._frictionCount.set(spike, strikes);
    mgrSound.play(SOUND.strike);
    const spark = addCopy(this.nodeFire, { worldPosition: { x, y: y - spike.height } });
    spark.runAction(seq(delay(0.4), destroySelf()));
    spike.find('crack')!.scale = strikes / TOUGHNESS;
    wobble(spike, null);
    if (strikes > TOUGHNESS) this._breakOff(spike);
    else if (strikes === 1) remark(this.nodeRole, '咦，先裂的是它？', 1);
  }

  private _breakOff(spike: Node): void {
    const fall = all(moveBy(1, 0, -100).ease(easeIn(1.5)), fadeOut(1));
    const tip = addCopy(this.nodeDrop, { worldPosition: spike.worldPosition });
    tip.runAction(seq(fall, destroySelf()));
    this.nodeDeadBad.children[this.nodeDead.children.indexOf(spike)].active = true;
    spike.active = false;
  }

  private _shatter(): void {
    const { nodeDoorHold: glass, nodeDoorBad: wreck } = this;
    if (!glass.active) return;
    const [cracked, shards] = wreck.children;
    glass.active = false;
    remark(this.nodeRole, '它就怕尖的！');
    cutScene(
      this,
      sound(SOUND.shatter),
      on(wreck, put({ x: glass.x, y: glass.y })),
      appear(wreck),
      meanwhile(on(wreck, tweenTo(0.3, { y: GROUND_Y }).ease(easeIn(1.5)))),
      delay(0.1),
      vanish(cracked),
      appear(shards),
    );
  }

  /** From now on the glass is wedged in. */
  private _stopTrap(): void {
    const { nodeDoorHold: glass } = this;
    this._bFallDown = true;
    this._trap?.stop();
    unregisterTouchHandler(glass);
    glass.getComponent(GameDragBody)!.enabled = false;
    mgrSound.play(SOUND.stop);
    wobble(glass, null);
    remark(this.nodeRole, '顶住了！', 0.8);
  }
}
