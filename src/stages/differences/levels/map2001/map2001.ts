import { call, delay, forever, moveBy, moveTo, on, repeat, rotateTo, seq } from '@/engine';
import { type CutScene, cutScene, remark } from '@/level/kit';
import { DifferencesLevel, drift, soundOnce, uproot } from '@/stages/differences/kit';

const SOUND = { leaves: 310, out: 121, back: 120 };
/** px/s of the clouds. */
const WIND = 30;
/** Degrees by which the boy leans out; seconds for which he looks, and hides. */
const PEEK = { angle: 45, out: 1, hidden: 2 };

/** After each find: the hero of the left picture has noticed the one of the right, who does all that he does. */
const QUARREL = [
  ['隔壁的，\n干嘛学我？', '明明是你\n在学我！'],
  ['那你别眨眼！', '你先别眨！'],
];
/** Seconds until what was found has had its say, and from one to the other. */
const PAUSE = { before: 2.2, between: 1.7 };

/** 晴朗的一天. A box, a cloud that won't stand still, and a boy who is only there now and then. */
export class map2001 extends DifferencesLevel {
  private _bBoyOut = false;
  private _bTreeBusy = false;
  private _finds = 0;
  private _dispute: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const boxes = this.pair('nodeBox#');
    const clouds = this.pair('nodeYun1', 'nodeYun3');
    this.awaitFind(boxes, {
      on: boxes.parents,
      onFound: () => {
        this.chat(this.heroes, '有个箱子打了补丁');
        this._quarrel();
      },
    });
    this.awaitFind(clouds, {
      onFound: () => {
        this.chat(clouds, '我只是长得像云');
        this._quarrel();
      },
    });
    drift(clouds, WIND);
    drift(this.pair('nodeYun2', 'nodeYun4'), WIND);
    this._letBoysPeek();
    this.pair('nodeTree#_1').onTap(() => this._shakeTrees());
    const grass = this.pair('nodeCao#');
    grass.onFirstTap(() => {
      grass.part('tuft').run(() => [uproot()]);
      this.chatAfter(0.5, grass, '谁掀我被子！');
    });
  }

  private _quarrel(): void {
    const lines = QUARREL[this._finds++];
    if (!lines) return;
    const speak = (side: number) => call(() => remark(this.heroes.both[side], lines[side]));
    if (this._dispute?.isPlaying) this._dispute.stop();
    this._dispute = cutScene(this, delay(PAUSE.before), speak(0), delay(PAUSE.between), speak(1));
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
      onFound: () => {
        boys.stop();
        this.chat(this.pair('nodeBoy#Pos'), '哎呀，被发现了！');
        this._quarrel();
      },
    });
  }

  /** A squirrel looks who it is. */
  private _shakeTrees(): void {
    if (this._bTreeBusy) return;
    this._bTreeBusy = true;
    this.chatAfter(1.1, this.pair('nodeTree#_1').part('squirrel'), '别摇，还没熟！');
    this.pair('nodeTree#_1').run((tree, side) => [
      soundOnce(side, SOUND.leaves),
      on(tree.find('crown')!, repeat(4, seq(moveBy(0.1, 10, 0), moveBy(0.1, -10, 0)))),
      soundOnce(side, SOUND.out),
      on(tree.find('squirrel')!, moveTo(0.3, -105, 73), delay(1)),
      soundOnce(side, SOUND.back),
      on(tree.find('squirrel')!, moveTo(0.3, -64, 22)),
      call(() => {
        this._bTreeBusy = false;
      }),
    ]);
  }
}
