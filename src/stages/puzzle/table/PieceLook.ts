import {
  type Action,
  backOut,
  color,
  fadeTo,
  Node,
  rotateTo,
  Sprite,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { Const, type Spine } from '@/framework';
import { mgrPool } from '@/shell/effects/mgrPool';
import { INK } from '@/shell/kit/pieces';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { PICTURE } from '../puzzleData';
import type { Cell } from './cells';
import { paintPlate } from './paintPlate';

/** Pieces that lie side by side are told apart by these. */
const PLATES = ['#ffd3d0', '#ffe9a8', '#c9efc2', '#c2e7fb', '#e2d5fb', '#ffdcb8', '#bdf0e6'];

/** Seconds. */
const LIFT = 0.1;
const TURN = 0.3;

/** A held piece is seen through, so that the cells on which it would land show beneath it. */
const HELD = { scale: 1.08, plate: 70, shadow: { x: 7, y: -13, opacity: 22 } };
const LYING = { scale: 1, plate: 255, shadow: { x: 0, y: -4, opacity: 46 } };

const TAG = { lift: 1, turn: 2 };

/** What is seen of a piece: its picture on a plate of its shape, above a shadow. */
export class PieceLook extends Node {
  /** Turns with the piece; its cells belong here. */
  readonly body = this.addChild(new Node('body'), 1);
  readonly picture = this.body.addChild(new Node('picture'), 5);
  readonly spineRef: Spine | null = null;
  private readonly _shadow: Node;
  private readonly _plate: Node;

  constructor(itemId: number, cells: readonly Cell[], gridScale: number) {
    super('look');
    const size = gridScale * Const.GRID_SIZE;
    this._shadow = Object.assign(this.addChild(paintPlate(cells, size, INK)), LYING.shadow);
    this._plate = this.body.addChild(
      paintPlate(cells, size, color(PLATES[itemId % PLATES.length])),
    );

    const item = mgrCfg.get_from_puzzle_item_db(itemId);
    const { picture } = this;
    picture.scale = gridScale;
    if (item?.type === PICTURE.sprite) picture.addComponent(Sprite, { path: item.resource });
    if (item?.type === PICTURE.skeleton) this.spineRef = mgrPool.get('spine', item.resource);
    if (this.spineRef) picture.addChild(this.spineRef).play(item?.defaultAnim || 'idle');
  }

  setAngle(angle: number): void {
    this.body.angle = angle;
    this._shadow.angle = angle;
  }

  turnTo(angle: number): void {
    for (const node of [this.body, this._shadow]) {
      restart(node, TAG.turn, rotateTo(TURN, angle).ease(backOut));
    }
  }

  setHeld(bHeld: boolean): void {
    const { scale, plate, shadow } = bHeld ? HELD : LYING;
    restart(this, TAG.lift, scaleTo(LIFT, scale));
    restart(this._plate, TAG.lift, fadeTo(LIFT, plate));
    restart(this._shadow, TAG.lift, tweenTo(LIFT, shadow));
  }

  /** It has come down in the suitcase. */
  bump(): void {
    restart(this, TAG.lift, seq(scaleTo(0.06, 0.93), scaleTo(0.18, 1).ease(backOut)));
  }
}

function restart(node: Node, tag: number, action: Action): void {
  node.stopActionByTag(tag);
  node.runAction(action.withTag(tag));
}
