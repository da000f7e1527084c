import { all, call, moveTo, on, put } from '@/engine';
import { bind, bindSeries, Timer } from '@/framework';
import {
  cutScene,
  type Draggable,
  hopTo,
  hush,
  lose,
  overlaps,
  say,
  vanish,
  win,
} from '@/level/kit';
import { dissolve, dragTile, reveal, WordLevel } from '@/stages/words/kit';
import { Horse } from './Horse';

/** All in seconds: in the sun, for the course, and until the race is decided. */
const TANNING = 2;
const RUN = { ridden: 6, dark: 2 };
const VERDICT = 5;
/** Of the egg in the saddle, and of 黑 before 马. */
const RIDER_SCALE = 0.7;
const HEI_SCALE = 0.8;
/** Pixels from the rider up to the middle of the card, whose ribbon would hide his last word. */
const HEADROOM = 65;

/** 如何赢得赛马比赛. Whichever horse he rides comes last, unless the 黑 of his suntan has made it a dark horse. */
export class map5009 extends WordLevel {
  nodeSun = bind();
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

  protected init(): void {
    const targets = this.nodeMa.map((horse) => ({
      at: horse.box,
      by: this.nodeEggBox,
      onDrop: () => this.onTouchEgg(horse),
    }));
    this._eggDrag = dragTile(this.nodeEgg, { targets, miss: 'home' });
  }

  override get winView() {
    return { at: this.nodeEgg, above: HEADROOM, width: 700 };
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
    );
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
    Timer.callLater(VERDICT, () => cutScene(this, isDark() ? win() : lose()), this);
  }
}
