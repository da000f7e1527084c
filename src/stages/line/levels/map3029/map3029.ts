import { bind } from '@/framework';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';
import { MOAT } from './moat';

/** Pixels from the moat at which a costume lies safely. */
const RIM = 40;

/** A bridge gets him over the moat, but only a door gets past the doorkeeper. */
export class map3029 extends LineLevel {
  nodeHangMapRoot = bind();
  nodePhysicLine = bind();

  override init(): void {
    holdStill(this.nodeRole);
    this.useOwnSurface(this.nodePhysicLine);
    this.beckon(...this.nodeHangMapRoot.children);
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this.setOff();
  }

  /** What he takes off must not come to lie in the air. */
  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    for (const item of this.nodeHangMapRoot.children) {
      if (item.x <= MOAT.from || item.x >= MOAT.to) continue;
      item.x = item.x < (MOAT.from + MOAT.to) / 2 ? MOAT.from - RIM : MOAT.to + RIM;
    }
  }
}
