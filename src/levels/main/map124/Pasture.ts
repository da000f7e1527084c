import { call, fadeIn, jumpTo, moveTo, type Node, on, put } from '@/engine';
import {
  appear,
  type CutScene,
  cutScene,
  dragAndDrop,
  figureOf,
  play,
  remark,
  sound,
  vanish,
} from '@/level/kit';
import { DREAM } from '@/sets/bed';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { jump: 102, crash: 129 };
/** Pixels from the middle: where a run begins and ends, and its jump. It is the same wherever the fence stands. */
const RUN = { edge: 350, jump: 100, height: 80 };
/** How far the fence can be moved, and how near a runner comes before he hits it. */
const FENCE = { way: 180, reach: 40, height: 45 };

interface Parts {
  nodeMonster: Node[];
  nodeFence: Node;
  nodeFenceBad: Node;
}

/** His dream, in which two runners take turns at the fence. */
export class Pasture {
  _showMonsterCount = 0;
  private _run: CutScene | null = null;

  constructor(private readonly _parts: Parts) {
    for (const runner of _parts.nodeMonster) {
      runner.find('wool')!.parent = figureOf(runner)!.getAttachedNode('maozi');
    }
    const bounds = { left: -FENCE.way, right: FENCE.way };
    const fence = dragAndDrop(_parts.nodeFence, {
      axis: 'x',
      threshold: 50,
      bounds,
      miss: 'stay',
      onStart: () => (fence.rules.threshold = 0),
    });
  }

  isSeen(runner: Node): boolean {
    return runner.active && Math.abs(runner.x) < DREAM.width / 2;
  }

  showMonster(counted: () => void): void {
    const runner = this._parts.nodeMonster[this._showMonsterCount++ % 2];
    this._run = cutScene(
      runner.parent!,
      appear(runner),
      play(runner, 'walk'),
      on(runner, put({ x: -RUN.edge }), moveTo(1.5, -RUN.jump, 0)),
      sound(SOUND.jump),
      play(runner, 'jump02'),
      on(runner, jumpTo(0.5, RUN.jump, 0, RUN.height)),
      play(runner, 'walk'),
      on(runner, moveTo(1.5, RUN.edge, 0)),
      vanish(runner),
      call(counted),
    );
  }

  stop(): void {
    this._run?.stop();
  }

  checkFence(): void {
    const { nodeFence: fence, nodeFenceBad: pieces, nodeMonster } = this._parts;
    const hits = ({ active, x, y }: Node) =>
      active && Math.abs(x - fence.x) < FENCE.reach && y < FENCE.height;
    const runner = fence.active && nodeMonster.find(hits);
    if (!runner) return;
    mgrSound.play(SOUND.crash);
    fence.active = false;
    pieces.x = fence.x;
    pieces.runAction(fadeIn(0.3));
    remark(runner, '哎哟！谁挪的？');
  }
}
