import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

interface Grid {
  owner: object;
  /** Fractions of the screen. */
  x: number;
  y: number;
  name: string;
}

/** Icons of other games that views have on the screen. */
const shown: Grid[] = [];

const open = ({ x, y, name }: Grid) => mgrSdk.openGrid(x, y, name, 'single');

/** Shows a single icon for as long as the view stands, where the channel allows it. */
export function openGridFor(owner: object, slot: number, x: number, y: number, name: string): void {
  if (!mgrChannel.canGameInterPush1(slot)) return;
  const grid = { owner, x, y, name };
  shown.push(grid);
  open(grid);
}

/** All icons go at once: those of other views come back. */
export function closeGridOf(owner: object): void {
  const index = shown.findIndex((grid) => grid.owner === owner);
  if (index < 0) return;
  shown.splice(index, 1);
  mgrSdk.closeGridAd('single');
  for (const grid of shown) open(grid);
}
