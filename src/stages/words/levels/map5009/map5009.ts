import { all, call, delay, moveTo, on, put } from '@/engine';
import { bind, bindSeries, Timer } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  cutScene,
  type Draggable,
  hopTo,
  hush,
  lastWord,
  lose,
  overlaps,
  remark,
  say,
  TRIED,
  vanish,
  win,
} from '@/level/kit';
import { dissolve, dragTile, reveal } from '@/stages/words/kit';
import { Horse } from './Horse';

/** All in seconds: in the sun, for the course, and until the race is decided. */
const TANNING = 2;
const RUN = { ridden: 6, dark: 2 };
const VERDICT = 5;
/** Of the egg in the saddle, and of 黑 before 马. */
const RIDER_SCALE = 0.7;
const HEI_SCALE = 0.8;
/** Where his words hang on the card of the win, from the horse's feet. */
const FROM_SADDLE = { at: { x: -30, y: 110 }, toThe: 'left' } as const;

/** 如何赢得赛马比赛. Whichever horse he rides comes last, unless the 黑 of his suntan has made it a dark horse. */
export class map5009 extends mapBase {
  nodeSun = bind();
  nodeTrophy = bind();
  nodeEgg = bind();
  nodeEggBox = bind();
  nodeSweat = bind();
  nodeHei = bind();
  nodeMa = bindSeries(Horse);

  eggToHeiTime = TANNING;
  eggTouchedMa: Horse | null = null;
  heiTouchedMa: Horse | null = null;
  private _bShowHei = false;
  private _bRunning = false;
  private _eggDrag: Draggable | null = null;

  /** The finish. */
  override get winView(): WinView {
    return { at: this.nodeTrophy, above: 50, width: 700 };
  }

  /** The rider has the last word. */
  override celebrateWin(): void {
    super.celebrateWin();
    const horse = this.eggTouchedMa?.node.getChildByName('spine');
    if (horse) cutScene(this, delay(1), lastWord(horse, '晒得这么黑，\n没白晒！', FROM_SADDLE));
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const targets = this.nodeMa.map((horse) => ({
      at: horse.box,
      by: this.nodeEggBox,
      onDrop: () => this.onTouchEgg(horse),
    }));
    const onMiss = () => this._onLetGo();
    this._eggDrag = dragTile(this.nodeEgg, { targets, miss: 'home', onMiss });
    this.nodeSun.on(TRIED, this._onSunTried, this);
    this.nodeTrophy.on(TRIED, this._onTrophyTried, this);
    for (const { node } of this.nodeMa) {
      node.getChildByName('spine')!.on(TRIED, this._onHorseTried, this);
    }
    cutScene(
      this,
      delay(0.6),
      say(this.nodeEgg, ['听说黑马总能赢', '今天可真晒啊'], { hold: 1.6 }),
    );
  }

  private _onSunTried(): void {
    if (!this._bShowHei && !this._bRunning) remark(this.nodeEgg, '太阳搬不动，抱我过去吧');
  }

  private _onTrophyTried(): void {
    if (!this._bRunning) remark(this.nodeEgg, '奖杯只给跑第一的马');
  }

  private _onHorseTried(): void {
    if (!this._bRunning) remark(this.nodeEgg, '我腿短，抱我上马吧');
  }

  private _onLetGo(): void {
    const bWasWarm = overlaps(this.nodeEgg, this.nodeSun);
    if (!this._bShowHei && bWasWarm) remark(this.nodeEgg, '真暖和！再晒久一点');
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded()) this.showHei(dt);
  }

  showHei(dt: number): void {
    const { nodeEgg: egg, nodeHei: hei } = this;
    const bTouchedSun = !!this._eggDrag?.isCarried && overlaps(egg, this.nodeSun);
    this.nodeSweat.active = bTouchedSun;
    this.eggToHeiTime = bTouchedSun ? this.eggToHeiTime - dt : TANNING;
    if (this._bShowHei || this.eggToHeiTime >= 0) return;
    this._bShowHei = true;
    const targets = this.nodeMa.map((horse) => ({
      at: horse.box,
      onDrop: () => this.onTouchHei(horse),
    }));
    cutScene(
      this,
      hush(egg),
      all(
        reveal(0.5, hei),
        reveal(0.5, egg.getChildByName('hei')!),
        dissolve(0.5, egg.getChildByName('bai')!),
      ),
      call(() => dragTile(hei, { targets, miss: 'home' })),
      say(egg, '晒黑了！'),
    );
  }

  onTouchHei(horse: Horse): void {
    const { nodeHei: hei } = this;
    this.heiTouchedMa = horse;
    horse.time = RUN.dark;
    if (this._bRunning) horse.run();
    hei.moveInto(horse.node);
    cutScene(
      this,
      on(hei, put({ scaleX: HEI_SCALE, scaleY: HEI_SCALE }), moveTo(0.3, horse.hei.x, horse.hei.y)),
      vanish(hei),
      call(() => horse.darken()),
      call(() => this._askForTheSaddle()),
    );
  }

  private _askForTheSaddle(): void {
    if (!this._bRunning) remark(this.nodeEgg, '真成黑马了！抱我上去', 2);
  }

  onTouchEgg(horse: Horse): void {
    this.eggTouchedMa = horse;
    cutScene(
      this,
      hush(this.nodeEgg),
      hopTo(this.nodeEgg, horse.saddle, { scale: RIDER_SCALE }),
      call(() => this.startRun()),
    );
  }

  startRun(): void {
    const ridden = this.eggTouchedMa!;
    const isDark = () => ridden === this.heiTouchedMa;
    this._bRunning = true;
    if (!isDark()) ridden.time = RUN.ridden;
    for (const horse of this.nodeMa) horse.run();
    cutScene(
      this,
      delay(2),
      call(() => this._cheer(isDark())),
    );
    Timer.callLater(VERDICT, () => cutScene(this, isDark() ? win() : lose()), this);
  }

  private _cheer(bAhead: boolean): void {
    cutScene(this, say(this.nodeEgg, bAhead ? '一匹黑马！' : '是我太重了吗……', { hold: 2 }));
  }
}
