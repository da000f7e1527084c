/*
 * Counts the hero's bumps from below, throws out a coin for each and changes to the empty look at
 * the last. The count is kept in the base class and never goes down here, so an empty block stays
 * empty.
 */
import {
  all,
  type Collider,
  type Contact,
  delay,
  destroySelf,
  fadeTo,
  moveBy,
  seq,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { isHero } from '../hero/isHero';
import { isAtBottom } from '../touch/isAtBottom';
import { GamePasswordBase } from './GamePasswordBase';

const TOKEN = '2d/ui/map/b06';
const TOKEN_SOUND = 108;

/** A block that gives a coin at each bump from below until it is empty. Its children "spr1" and "spr2" are its looks. */
export class GamePassword1 extends GamePasswordBase {
  override onLoad(): void {
    super.onLoad();
    this._showEmpty(false);
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (this._num >= this.targetNum || !isHero(other)) return;
    if (isAtBottom(this.node, other.node)) this._giveToken();
  }

  private _giveToken(): void {
    const { node } = this;
    this._num++;
    const token = node.addChild(mgrDirector.createSpriteNode(TOKEN), -1);
    token.transient = true;
    token.group = NodeGroup.platform;
    // The middle of the upper edge, wherever the anchor is: a block of 80 by 80 anchored at its
    // centre gives (0, 40).
    token.setPosition((0.5 - node.anchorX) * node.width, (1 - node.anchorY) * node.height);
    // Both parts last one second: the coin climbs throughout, and fades only in the last 0.4
    // before it is destroyed.
    const rise = all(moveBy(1, 0, 80), seq(delay(0.6), fadeTo(0.4, 0)));
    token.runAction(seq(rise, destroySelf()));
    if (this._num === this.targetNum) this._showEmpty(true);
    mgrSound.play(TOKEN_SOUND);
  }

  private _showEmpty(isEmpty: boolean): void {
    const [full, empty] = ['spr1', 'spr2'].map((name) => this.node.getChildByName(name));
    if (full) full.active = !isEmpty;
    if (empty) empty.active = isEmpty;
  }
}
