import { call, destroySelf, instantiate, jumpTo, type Node, on } from '@/engine';
import { BlockWall, cutScene, Picture, sound } from '@/level/kit';

const BLOCK = 64;
const FLIGHT = { seconds: 0.25, height: 70 };
const SOUND = { off: 121, on: 170 };

/** Whoever gets over his first wall makes him take it down for the second. */
export class Mason {
  private _top: number;

  constructor(
    readonly west: Node,
    readonly east: Node,
  ) {
    this._top = east.y + east.height;
  }

  /** The new block is there at once, so that it comes down on nobody; it is only seen when it has arrived. */
  moveBlock(): void {
    const { west, east } = this;
    if (!west.active) return;
    const { parent } = west;
    const from = west.y + west.height - BLOCK;
    if (from > west.y) west.height -= BLOCK;
    else west.active = false;

    const y = this._top;
    this._top += BLOCK;
    const block = parent!.addChild(instantiate(BlockWall({ of: 'ice', x: east.x, y, blocks: 1 })));
    block.opacity = 0;
    const flying = parent!.addChild(
      instantiate(Picture({ path: '2d/game/common/iceBlock', x: west.x, y: from, anchorY: 0 })),
    );
    cutScene(
      parent!,
      sound(SOUND.off),
      on(flying, jumpTo(FLIGHT.seconds, east.x, y, FLIGHT.height), destroySelf()),
      call(() => (block.opacity = 255)),
      sound(SOUND.on),
    );
  }
}
