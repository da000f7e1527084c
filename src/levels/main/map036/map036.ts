import { RopeJoint, until } from '@/engine';
import { cutScene, GROUND_Y, onTap, remark, type Saying, say } from '@/level/kit';
import { DanglingKeyLevel } from '@/sets/danglingKey';

/** What he says to whoever pokes the balloon that is still needed, by what hangs on it. */
const SPARE = {
  pot: ['别戳破！\n万一用得上呢', '它劲儿真大，\n花盆都快拎走了'],
  key: ['别戳！钥匙\n还挂着呢'],
  nothing: ['空着手飘，\n多浪费'],
};

/** Pixels to either side of the key within which he jumps at it, and the height at which that is in vain. */
const UNDER_KEY = 160;
const HIGH_UP = 110;
const BESIDE_KEY: Saying = { at: { x: 46, y: 0 }, toThe: 'right' };

/**
 * 富贵险中求 Burst its balloon, and the key drops among the spikes. The other balloon can be tied to it: then it hangs
 * above them, and the hero snatches it on his leap across.
 */
export class map036 extends DanglingKeyLevel {
  private _pokes = 0;
  private _bReached = false;

  override jump(): void {
    super.jump();
    const { nodeKey, nodeRole } = this;
    const isUnderKey = Math.abs(nodeRole.x - nodeKey.x) < UNDER_KEY && nodeKey.y > HIGH_UP;
    if (this._bReached || !isUnderKey) return;
    this._bReached = true;
    // Beside it: under it he flies, and sees where he lands.
    remark(nodeKey, '富贵在此，\n够不着吧~', 1.4, BESIDE_KEY);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeKey, nodeRole } = this;
    onTap(this.find('balloon2')!, () => {
      const lines = SPARE[this._cargo];
      remark(nodeRole, lines[this._pokes++ % lines.length]);
    });
    cutScene(
      this,
      until(() => nodeKey.y < GROUND_Y),
      say(nodeRole, '糟了！得把它吊上来', { hold: 1.6 }),
    );
  }

  private get _cargo(): keyof typeof SPARE {
    const rope = this.find('balloon2')!.getComponent(RopeJoint)!;
    if (!rope.enabled) return 'nothing';
    return rope.connectedBody?.node === this.nodeKey ? 'key' : 'pot';
  }
}
