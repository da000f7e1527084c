import { BoxCollider, type Node, type Vec2 } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import { Patrol } from '../kit';

/** In the level's space. */
export interface Box {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** Where the hero's feet are, so many seconds into a move. */
export type Path = (seconds: number) => Vec2;

/** Of the hero's body. */
export const HALF_WIDTH = 25;
const HEIGHT = 84;
/** Seconds that may pass between making up one's mind and moving. */
export const DELAYS = [0, 0.17, 0.34];
/** Pixels kept from what hurts, and seconds between two looks along a path. */
const BERTH = 8;
const STEP = 0.05;
/** Pixels beyond which a hazard is of no concern. */
const SIGHT = 1100;

/** A climber's eyes: where things are, and where they will be. */
export class Lookout {
  constructor(private readonly _player: LevelPlayer) {}

  boxOf(node: Node, inSeconds = 0): Box {
    const { x, y } =
      node.getComponent(Patrol)?.getPlaceIn(inSeconds) ??
      this._player.level.convertToNodeSpaceAR(node.worldPosition);
    const [left, bottom] = [x - node.anchorX * node.width, y - node.anchorY * node.height];
    return { left, right: left + node.width, bottom, top: bottom + node.height };
  }

  middleOf(node: Node): number {
    const { left, right } = this.boxOf(node);
    return (left + right) / 2;
  }

  isOn(ledge: Node): boolean {
    const { x, y } = this._player.hero;
    const { left, right, top } = this.boxOf(ledge);
    return Math.abs(y - top) < 8 && x > left - HALF_WIDTH && x < right + HALF_WIDTH;
  }

  ground(): Node | undefined {
    const solids = this._colliders().filter(({ sensor }) => !sensor);
    return solids.filter(({ node }) => this.isOn(node)).at(-1)?.node;
  }

  get whereabouts(): string {
    const { x, y } = this._player.hero;
    return `(${Math.round(x)}, ${Math.round(y)})`;
  }

  /** Whatever is on its rounds near him, and hurts. */
  hazards(): Node[] {
    const { x, y } = this._player.hero;
    return this._colliders()
      .filter(({ sensor, node }) => sensor && node.getComponent(Patrol))
      .map(({ node }) => node)
      .filter((node) => Math.hypot(node.x - x, node.y - y) < SIGHT);
  }

  /** Whether a move that begins after `lead` seconds, or a little later, meets none of them. */
  isClear(hazards: Node[], path: Path, seconds: number, lead = 0): boolean {
    const meets = (hazard: Node, time: number, delay: number) => {
      const { x, y } = path(time);
      const { left, right, top, bottom } = this.boxOf(hazard, lead + delay + time);
      const reach = HALF_WIDTH + BERTH;
      return (
        x > left - reach && x < right + reach && y < top + BERTH && y + HEIGHT + BERTH > bottom
      );
    };
    for (let time = 0; time <= seconds; time += STEP) {
      if (hazards.some((it) => DELAYS.some((delay) => meets(it, time, delay)))) return false;
    }
    return true;
  }

  private _colliders(): BoxCollider[] {
    return this._player.level.getComponentsInChildren(BoxCollider);
  }
}
