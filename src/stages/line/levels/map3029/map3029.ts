import { bind } from '@/framework';
import { Wardrobe } from '@/level/kit';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';
import { MOAT } from './moat';

/** Pixels from the moat at which a costume lies safely, and not where a bridge begins. */
const RIM = 100;

/** A bridge gets him over the moat, but only a door gets past the doorkeeper. */
export class map3029 extends LineLevel {
  nodeHangMapRoot = bind(Wardrobe);
  nodePhysicLine = bind();

  override taunt = ['CC_nodeMonster', '又是你？没门！'] as const;
  override cheer = ['CC_nodeMonster', '这门怎么长腿了？'] as const;

  override init(): void {
    this.nodeHangMapRoot.hasRoomAt = (x) => x <= MOAT.from - RIM || x >= MOAT.to + RIM;
    holdStill(this.nodeRole);
    this.useOwnSurface(this.nodePhysicLine);
    this.beckon(...this.nodeHangMapRoot.node.children);
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this.setOff();
  }
}
