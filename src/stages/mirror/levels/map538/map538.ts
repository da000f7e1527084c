import {
  all,
  call,
  clone,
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
  type Vec2,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  GROUND_Y,
  lastWord,
  onTap,
  Retort,
  remark,
  sound,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { shatter: 270, strike: 300, stop: 107 };
/** Heights to which the ceiling creeps, and then snaps. */
const CEILING = { creep: 100, snap: 5 };
/** Strikes that a spike survives. */
const TOUGHNESS = 3;
/** What the hero says after so many strikes on the same one. */
const CHEERS: Record<number, string> = { 1: '咦，先裂的是它？', 3: '就差一下！' };
/** What he thinks of the teeth above him, and of the sign. */
const RETORTS = {
  dead: ['这一排尖牙，\n该看牙医了', '看着尖，\n不知经不经磕'],
  stump: ['这颗磕平了，\n不扎！', '平的这头，\n镜子不怕'],
  sign: ['越不让磕，\n我手越痒……', '写得这么大声，\n准有猫腻'],
};
/** The glass is still at work when the card of the win opens. */
const LAST_WORD = '你们先跳，\n我顶着……别管我';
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
  private _bRemembered = false;
  private readonly _frictionCount = new Map<Node, number>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const glass = this.nodeDoorHold;
    onTap(glass, () => glass.emit(TRIED));
    this._answerPokes();
    this.controls.onFirstMove(() => this.tryStartGame());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _answerPokes(): void {
    const by = this.nodeRole;
    this.find('sign')!.addComponent(Retort, { line: RETORTS.sign, by });
    for (const stump of this.nodeDeadBad.children) {
      stump.addComponent(Retort, { line: RETORTS.stump, by });
    }
    for (const spike of this.nodeDead.children) {
      spike.addComponent(Retort, { line: RETORTS.dead, by });
    }
  }

  override celebrateWin(): void {
    super.celebrateWin();
    cutScene(
      this,
      delay(1.5),
      call(() => void (this._bRemembered = true)),
      lastWord(this.nodeDoorHold, LAST_WORD, { at: { x: 56, y: 25 }, toThe: 'right' }),
    );
  }

  /** It remembers who is still at the other end. */
  override get winView(): WinView {
    return this._bRemembered ? { at: this.nodeDoorHold, above: 90, width: 560 } : super.winView;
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
    this._copy(this.nodeFire, { x, y: y - spike.height }).runAction(seq(delay(0.4), destroySelf()));
    spike.find('crack')!.scale = strikes / TOUGHNESS;
    wobble(spike, null);
    if (strikes > TOUGHNESS) this._breakOff(spike);
    else if (CHEERS[strikes]) remark(this.nodeRole, CHEERS[strikes], 1);
  }

  private _breakOff(spike: Node): void {
    const fall = all(moveBy(1, 0, -100).ease(easeIn(1.5)), fadeOut(1));
    this._copy(this.nodeDrop, spike.worldPosition).runAction(seq(fall, destroySelf()));
    this.nodeDeadBad.children[this.nodeDead.children.indexOf(spike)].active = true;
    spike.active = false;
  }

  private _copy(template: Node, world: Vec2): Node {
    const copy = template.parent!.addChild(clone(template));
    copy.worldPosition = world;
    copy.active = true;
    return copy;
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
