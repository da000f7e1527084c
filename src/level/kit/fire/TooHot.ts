import { Component, worldToScreen } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { standsAt } from '../controls/Area';
import { remark } from '../speech/remark';

/** Pixels to either side of the fire, from its foot up, and down to the feet of who has it on his head. */
const REACH = { beside: 30, up: 10, down: 90 };

/** A fire that harms nobody: the hero who walks into it leaps and cries out, again and again until he is through. */
export class TooHot extends Component {
  override update(): void {
    const { nodeRole, _role } = levelOf(this.node);
    const height = nodeRole.worldPosition.y - this.node.worldPosition.y;
    if (height > REACH.up || height < -REACH.down) return;
    if (!standsAt(nodeRole, this.node, REACH.beside)) return;
    if (_role.jumpCount > 0) return;
    _role.jump();
    if (_role.jumpCount === 0) return;
    const { x, y } = worldToScreen(nodeRole, nodeRole.worldPosition);
    playSpineOnce('smoke', x, y, 0.5);
    remark(nodeRole, '烫烫烫！', 0.8);
  }
}
