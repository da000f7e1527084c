import {
  type Action,
  all,
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  jumpTo,
  later,
  type Node,
  on,
  put,
  repeat,
  scaleTo,
  seq,
  tweenBy,
  worldToScreen,
} from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { appear, type Draggable, dragAndDrop, hit, remark, sound, vanish } from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { drop, FLOOR, WITHIN_REACH } from './drop';
import { RIVER } from './layout';

const SOUND = { smash: 173, burst: 250 };
/** Let go above this height, it breaks. */
const FRAGILE = 120;

/** The electric fan: a prize that is dragged, dropped, carried, and broken in one of two ways. */
export class Fan extends Component {
  blade: Node = null!;
  /** The layer behind the near waves. */
  underwater: Node = null!;

  _bFanBad = false;
  /** Whoever touches it has it: a finger, or the hero. */
  isLoose = false;
  private _drag: Draggable | null = null;

  set openFan(bOpen: boolean) {
    if (!this._bFanBad) this._part('open').active = bOpen;
  }

  /** It jumps down from where it was shown as a prize. */
  jumpDownFrom(prize: Node): Action {
    const { node } = this;
    return later(() => {
      node.worldPosition = prize.worldPosition;
      const x = node.x + Tools.random(71, 90) * Tools.randomArr([-1, 1])!;
      return [
        appear(node),
        on(node, put({ scale: 0.5 }), all(jumpTo(0.5, x, FLOOR, 30), scaleTo(0.5, 1))),
        call(() => this._offer()),
      ];
    });
  }

  private _offer(): void {
    const { node } = this;
    const hint = () => remark(levelOf(node).nodeRole, '扇叶有点松，可经不起摔', 2);
    this.isLoose = true;
    this._drag = dragAndDrop(node, {
      when: () => node.parent !== this.underwater,
      threshold: 6,
      bounds: { ...WITHIN_REACH, bottom: FLOOR },
      miss: 'stay',
      onTap: hint,
      onStart: () => node.stopAllActions(),
      onMiss: () => {
        const bBreaks = node.y > FRAGILE;
        drop(node, this.underwater, () => (bBreaks ? this._smash() : hint()));
      },
    });
  }

  /** No finger moves it any more. */
  letBe(): void {
    this.isLoose = false;
    this._drag?.destroy();
  }

  private _smash(): void {
    const { node, blade } = this;
    this.letBe();
    this._bFanBad = true;
    this._showBroken();
    blade.setPosition(node.x - 20, node.y + node.height / 2);
    blade.active = true;
    const x = Math.min(node.x + 50, RIVER.from);
    blade.runAction(jumpTo(0.3, x, node.y + blade.height / 2, 50));
    node.runAction(hit(node, { sound: SOUND.smash }));
  }

  /** It smokes and bursts, and its blades fly into the river. */
  playMaoYan(): Action {
    const { node, blade } = this;
    const puff = later(() => [
      put({ y: 104 }),
      all(tweenBy(0.6, { y: Tools.random(30, 40) }), seq(fadeIn(0.3), fadeOut(0.6))),
    ]);
    const burst = () => {
      const { x, y } = worldToScreen(node, node.convertToWorldSpaceAR({ x: 0, y: 50 }));
      playSpineOnce('explosion', x, y, 1, undefined, 'bong');
    };
    const loseBlade = () => {
      this._showBroken();
      blade.parent = this.underwater;
      blade.worldPosition = node.convertToWorldSpaceAR({ x: -10, y: 30 });
      blade.active = true;
    };
    this.openFan = false;
    this._bFanBad = true;
    return seq(
      on(this._part('smoke'), repeat(2, puff)),
      sound(SOUND.burst),
      call(burst),
      delay(0.3),
      call(loseBlade),
      on(blade, jumpTo(1, 730, -880, 400)),
      vanish(blade),
    );
  }

  private _showBroken(): void {
    this._part('picture').active = false;
    this._part('broken').active = true;
  }

  private _part(name: string): Node {
    return this.node.getChildByName(name)!;
  }
}
