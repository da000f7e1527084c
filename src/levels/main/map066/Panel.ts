import { all, call, fadeOut, moveBy, type Node, on, scaleTo, tweenTo } from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { cutScene, onLetGo, remark, vanish, wobble } from '@/level/kit';

/** Pixels that it falls in each half second. */
const FALL = 384;
const IN_FRONT = 4;

interface Parts {
  nodeBg: Node;
  nodeNail: Node[];
  nodeHang: Node[];
  nodeHangLittleMonster: Node;
}

/** The picture on the wall. It hangs on two nails, and on each nail hangs something else. */
export class Panel {
  /** What has been off its nail. */
  private readonly _taken = new Set<Node>();

  constructor(private readonly _parts: Parts) {
    const { nodeBg, nodeNail, nodeHang, nodeHangLittleMonster } = _parts;
    for (const [i, nail] of nodeNail.entries()) onLetGo(nail, () => this._pull(nail, nodeHang[i]));
    onLetGo(nodeBg, () => {
      wobble(nodeBg);
      remark(nodeHangLittleMonster, '后面没人！');
    });
  }

  noteTaken(thing: Node): void {
    this._taken.add(thing);
  }

  private _pull(nail: Node, load: Node): void {
    if (!this._taken.has(load)) {
      wobble(load);
      remark(load, '我还挂着呢！');
      return;
    }
    unregisterTouchHandler(nail);
    cutScene(
      nail.parent!,
      on(nail, scaleTo(0.1, 1.2), all(moveBy(0.3, 0, 50), fadeOut(0.3))),
      vanish(nail),
      call(() => this.tryChangeBg()),
    );
  }

  tryChangeBg(): void {
    const { nodeBg: panel, nodeNail, nodeHangLittleMonster: monster } = this._parts;
    if (nodeNail.some((nail) => nail.active)) return;
    unregisterTouchHandler(panel);
    cutScene(
      panel.parent!,
      on(panel, tweenTo(0.5, { y: panel.y - FALL, angle: 20 })),
      on(panel, tweenTo(0.5, { y: panel.y - 2 * FALL, angle: -20 })),
      vanish(panel),
      // Nothing that has been dropped there hides him, or takes his tap.
      call(() => (monster.zIndex = IN_FRONT)),
    );
  }
}
