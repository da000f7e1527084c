import { delay, destroySelf, instantiate, Node, RigidBody, seq, type Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { wobble } from '../motion/wobble';
import { GameWater } from './GameWater';
import { WaterStream } from './WaterStream';
import { WaterDrop } from './waterDrop';

/** Seconds between two drops. */
const SPACING = 0.15;
/** Seconds after which a drop that has missed its target dries up. */
const LIFE = 8;

/** A spring of real water: a tap turns it on and off, and its drops fall, roll and flow to where the ground leads. */
export class GameWaterMaker extends ComponentBase {
  /** Name of the node that the water is meant for. */
  targetNodeName = '';
  /** Place of the stream among the children of this node's parent: the lower, the farther behind. */
  childIndex = 0;
  /** px/s to the right with which drops come out; negative to the left. */
  speed = 0;
  /** Where they come out, in this node's space. */
  initPos: Vec2 = { x: 0, y: 0 };
  /** Seconds for which its water runs over the ground before that has drunk it. */
  seep = Number.POSITIVE_INFINITY;
  bOpend = false;
  _pastTime = 0;
  private _stream: WaterStream | null = null;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.isClick()) this.toggle();
    else if (event.isPull()) wobble(this.node);
  }

  /** Turns the water on or off. */
  toggle(): void {
    this.bOpend = !this.bOpend;
    this.sendMsg(GameMsgStrs[GameMsgIds.waterSwitch], { bOpend: this.bOpend });
  }

  override update(dt: number): void {
    if (!this.bOpend) return;
    this._pastTime += dt;
    if (this._pastTime < SPACING) return;
    this._pastTime -= SPACING;
    this.generate();
  }

  generate(): void {
    const { node } = this;
    if (!node.parent) return;
    const drop = instantiate(WaterDrop({ target: this.targetNodeName }));
    drop.position = node.parent.convertToNodeSpaceAR(node.convertToWorldSpaceAR(this.initPos));
    drop.getComponent(GameWater)!.seep = this.seep;
    drop.getComponent(RigidBody)!.linearVelocity = { x: this.speed, y: 0 };
    node.parent.addChild(drop);
    this._stream ??= this._beginStream(node.parent);
    this._stream.add(drop);
    drop.runAction(seq(delay(LIFE), destroySelf()));
  }

  private _beginStream(parent: Node): WaterStream {
    const node = parent.addChild(new Node('stream'));
    node.transient = true;
    node.setSiblingIndex(this.childIndex);
    return node.addComponent(WaterStream);
  }
}
