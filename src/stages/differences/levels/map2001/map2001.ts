import {
  call,
  delay,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  on,
  repeat,
  rotateTo,
  seq,
} from '@/engine';
import { say } from '@/level/kit';
import { DifferencesLevel, drift, soundOnce, uproot } from '@/stages/differences/kit';

const SOUND = { leaves: 310, out: 121, back: 120 };
/** px/s of the clouds. */
const WIND = 30;
/** Degrees by which the boy leans out; seconds for which he looks, and hides. */
const PEEK = { angle: 45, out: 1, hidden: 2 };

/** 晴朗的一天. A box, a cloud that won't stand still, and a boy who is only there now and then. */
export class map2001 extends DifferencesLevel {
  private _bBoyOut = false;
  private _bTreeBusy = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const boxes = this.pair('nodeBox#');
    const clouds = this.pair('nodeYun1', 'nodeYun3');
    this.awaitFind(boxes, { on: boxes.parents });
    this.awaitFind(clouds);
    drift(clouds, WIND);
    drift(this.pair('nodeYun2', 'nodeYun4'), WIND);
    this._letBoysPeek();
    this.pair('nodeTree#_1').onTap(() => this._shakeTrees());
    const grass = this.pair('nodeCao#');
    grass.onFirstTap(() => {
      grass.part('tuft').run(() => [uproot()]);
      this.chat(grass, '谁掀我被子！');
    });
  }

  private _letBoysPeek(): void {
    const boys = this.pair('nodeBoy#');
    const lean = (angle: number) =>
      seq(
        rotateTo(0.3, angle),
        call(() => {
          this._bBoyOut = angle > 0;
        }),
      );
    boys.run(() => [forever(seq(lean(PEEK.angle), delay(PEEK.out), lean(0), delay(PEEK.hidden)))]);
    this.awaitFind(boys, {
      when: () => this._bBoyOut,
      on: this.pair('nodeBoy#Pos'),
      onFound: () => boys.stop(),
    });
  }

  /** A squirrel looks who it is. */
  private _shakeTrees(): void {
    if (this._bTreeBusy) return;
    this._bTreeBusy = true;
    this.pair('nodeTree#_1').run((tree, side) => [
      soundOnce(side, SOUND.leaves),
      on(tree.find('crown')!, repeat(4, seq(moveBy(0.1, 10, 0), moveBy(0.1, -10, 0)))),
      soundOnce(side, SOUND.out),
      meanwhile(say(tree.find('squirrel')!, '别摇，还没熟！')),
      on(tree.find('squirrel')!, moveTo(0.3, -105, 73), delay(1)),
      soundOnce(side, SOUND.back),
      on(tree.find('squirrel')!, moveTo(0.3, -64, 22)),
      call(() => {
        this._bTreeBusy = false;
      }),
    ]);
  }
}
