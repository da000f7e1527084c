import { call, destroySelf, instantiate, jumpTo, type Node, on } from '@/engine';
import { BlockWall, cutScene, Picture, sound } from '@/level/kit';

const BLOCK = 64;
const FLIGHT = { seconds: 0.25, height: 70 };
const SOUND = { off: 121, on: 170 };

/** Whoever gets over his first wall makes him take a block off it for the second. */
export class Mason {
  constructor(
    readonly west: Node,
    readonly east: Node,
  ) {}

  /** The new block is there at once, so that it comes down on nobody; it is only seen when it has arrived. */
  moveBlock(): void {
    const { west, east } = this;
    const { parent } = west;
    west.height -= BLOCK;
    const from = west.y + west.height;
    const y = east.y + east.height;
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
