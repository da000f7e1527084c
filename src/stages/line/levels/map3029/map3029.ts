import { call } from '@/engine';
import { bind } from '@/framework';
import { Wardrobe, wobble } from '@/level/kit';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';
import { MOAT } from './moat';

/** Pixels from the moat at which a costume lies safely, and not where a bridge begins. */
const RIM = 100;
/** Seconds after which he notices the costumes. */
const LOOKS_ROUND = 1;

/** A bridge gets him over the moat, but only a door gets past the doorkeeper. */
export class map3029 extends LineLevel {
  override advice = '旧门，我能穿上吗？';
  override taunt = ['CC_nodeMonster', '又是你？没门！'] as const;
  override cheer = ['CC_nodeMonster', '这门怎么长腿了？'] as const;
  nodeHangMapRoot = bind(Wardrobe);
  nodePhysicLine = bind();

  override init(): void {
    this.nodeHangMapRoot.hasRoomAt = (x) => x <= MOAT.from - RIM || x >= MOAT.to + RIM;
    holdStill(this.nodeRole);
    this.useOwnSurface(this.nodePhysicLine);
    const costumes = [...this.nodeHangMapRoot.node.children];
    this.beckon(...costumes);
    const stir = () => {
      for (const costume of costumes) wobble(costume, null);
    };
    this.greet(LOOKS_ROUND, call(stir), this.utter('咦，谁丢了一地行头？'));
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this.setOff();
  }
}
