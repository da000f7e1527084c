import { assets, Node, ParticleSystem } from '@/engine';
import { services } from '../services';
import { renew } from './renew';

interface ParticleRow {
  readonly id: string;
  readonly name: string;
  readonly filename: string;
  readonly positionType: string;
  readonly bPlayOnce: boolean;
}

/** Flying sparks of the table `particle_db`. */
export class Particle extends Node {
  readonly system = this.addComponent(ParticleSystem);
  readonly particleData: ParticleRow | null;
  bAutoRemoveOnFinish: boolean;

  /** @param loadCompletedCallback runs once when loading has ended, well or not */
  constructor(id: string, loadCompletedCallback?: (id: string) => void) {
    super(id);
    this.particleData = services.getTableRow('particle_db', id) as ParticleRow | null;
    const { filename = `particle/${id}`, positionType, bPlayOnce } = this.particleData ?? {};
    this.bAutoRemoveOnFinish = !!bPlayOnce;
    if (positionType) this.system.positionType = Number.parseInt(positionType, 10);
    this.system.path = filename;
    assets.load(filename, 'particle', () => loadCompletedCallback?.(id));
  }

  /** Begins to emit anew. */
  reset(): void {
    renew(this, this.system);
    this.system.autoRemoveOnFinish = this.bAutoRemoveOnFinish;
    this.system.restart();
  }

  /** Whether the node goes when its last spark has gone. */
  setAutoRemoveOnFinish(bRemove: boolean): void {
    this.bAutoRemoveOnFinish = bRemove;
    this.system.autoRemoveOnFinish = bRemove;
  }

  isLoaded(): boolean {
    return this.system.loaded;
  }
}
