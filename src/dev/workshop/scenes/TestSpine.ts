/*
 * Shows one figure from spine_db at a time and lets its movements be played, slowed, scrubbed and
 * timed. Choosing a row swaps the figure through mgrPool; once it has loaded, its movement names
 * fill the second list and one of them is played. The play slider works both ways: `update` moves
 * it along with the skeleton, and dragging it sets the skeleton's time. Recorded moments are read
 * from that slider and start afresh with each movement.
 */
import { assets, getHost, Label, Slider, SliderEvent } from '@/engine';
import { bind, type EventTouchEx, SceneBase, ScleableButton, type Spine, Tools } from '@/framework';
import { ChoiceList } from '@/shell/debug/ChoiceList';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';

type SpineRow = TableRows['spine_db'];

/** A character's movements one by one, at any speed and moment. */
export class TestSpine extends SceneBase<{ id?: string }> {
  buttonRecord = bind(ScleableButton, this.onTouchButtonRecord);
  labelArrRecordTime = bind(Label);
  labelProgressPlay = bind(Label);
  labelProgressTimeScale = bind(Label);
  labelTime = bind(Label);
  labelTitle = bind(Label);
  layoutBg = bind();
  layoutList = bind();
  layoutMovs = bind();
  sliderPlay = bind(Slider);
  sliderTimeScale = bind(Slider);

  selectedSpineId = '';
  spine: Spine | null = null;
  timeScale = 1;
  /** Moments of the movement, in seconds. */
  recordTimes: number[] = [];
  /**
   * When the movement was started or its last event came, by Tools.time(). The event log shows the
   * difference: a start at 10 and events at 10.25 and 10.75 log 0.250 and 0.500.
   */
  time = 0;
  private _movs: ChoiceList<string> | null = null;

  override _getResourceName() {
    return '_devtest/TestSpine';
  }

  override onResourceLoaded() {
    super.onResourceLoaded();
    const rows: SpineRow[] = [];
    mgrCfg.forDb_from_spine_db((_id, row) => void rows.push(row));
    const textOf = ({ id, name }: SpineRow) => `${id}-${name}`;
    const list = new ChoiceList(this.layoutList, textOf, (row) => this.onSelectSpineId(row.id));
    list.setDatas(rows);
    this._movs = new ChoiceList(
      this.layoutMovs,
      (name) => name,
      (name) => this.clickRightItem(name),
    );
    this.sliderPlay.progress = 0;
    this.sliderTimeScale.progress = 0.5;
    // Called by hand so that `timeScale` and its caption agree with the slider before the first
    // figure is made.
    this.onSliderTimeScale();
    this.sliderPlay.node.on(SliderEvent.slide, this.onSliderPlay, this);
    this.sliderTimeScale.node.on(SliderEvent.slide, this.onSliderTimeScale, this);
    this.registerListeners({ MSG_ON_KEY_DOWN: this.onSystemKeyDown });
    // An id that is missing from the context or the table falls back to the first row.
    list.choose(rows.find(({ id }) => id === this.context.id) ?? rows[0]!);
  }

  override update(): void {
    const skeleton = this.spine?.skeleton;
    // A duration of 0 would spoil the division below. At time scale 0 the slider is left where it
    // was dragged.
    if (!skeleton?.duration || this.timeScale === 0) return;
    this.sliderPlay.progress = skeleton.getTime() / skeleton.duration;
    this._showProgress();
  }

  override onDestroy(): void {
    if (this.spine) mgrPool.put(this.spine);
    super.onDestroy();
  }

  onSelectSpineId(id: string): void {
    this.selectedSpineId = id;
    this.labelTitle.text = `${id}-${mgrCfg.get_from_spine_db(id)?.name}`;
    if (this.spine) mgrPool.put(this.spine);
    const spine = mgrPool.get('spine', id);
    // Stored even when there is none, so that the figure just put back is not put back again by
    // the next choice or by onDestroy.
    this.spine = spine;
    if (!spine) return;
    this.nodeResource.addChild(spine).setPosition(-30, -120);
    // The speed slider only tells the figure present when it moves, so a newly chosen one has to
    // be given the speed here.
    spine.setTimeScale(this.timeScale);
    spine.registerEventCallback(() => {
      const now = Tools.time();
      getHost().log('log', spine.getCurAnimation(), (now - this.time).toFixed(3));
      this.time = now;
    });
    spine.waitLoadingFinished(() => {
      // Loading may end after another figure was chosen or the scene was destroyed; the names
      // would then fill the list of the wrong figure.
      if (this.spine === spine && this.isValid) this._listMovements(spine);
    });
  }

  /** Plays a movement from its start. */
  clickRightItem(name: string): void {
    this.spine?.play(name);
    this.time = Tools.time();
    this.recordTimes = [];
    this.refreshRecordTime();
    this.labelTime.text = `${name}  ${this.spine?.skeleton.duration.toFixed(2)}s`;
  }

  refreshRecordTime(): void {
    this.labelArrRecordTime.text = this.recordTimes.map((time) => time.toFixed(2)).join('\n');
  }

  onSystemKeyDown(key: string): void {
    if (key === 'space') this._record();
  }

  onTouchButtonRecord(event: EventTouchEx): void {
    if (event.isClick()) this._record();
  }

  onSliderPlay(): void {
    const { skeleton } = this.spine!;
    // At progress 0.25 a movement of 2 seconds goes to 0.5 s. `update` makes the opposite
    // conversion.
    skeleton.setTime(skeleton.duration * this.sliderPlay.progress);
    this._showProgress();
  }

  /** The slider's middle is the normal speed. */
  onSliderTimeScale(): void {
    // Progress 0 to 1 becomes a speed of 0 to 2: 0.75 gives 1.5, and 0 stops the figure.
    this.timeScale = this.sliderTimeScale.progress * 2;
    this.labelProgressTimeScale.text = `timescale: ${this.timeScale.toFixed(2)}`;
    this.spine?.setTimeScale(this.timeScale);
  }

  private _listMovements(spine: Spine): void {
    const data = assets.peek(spine.spineData!.jsonFileName, 'skeleton');
    const names = data?.animationNames ?? [];
    this._movs!.setDatas(names);
    // `idle` goes first where the figure has it, else the first name; without names nothing is
    // chosen.
    if (names.length) this._movs!.choose(names.includes('idle') ? 'idle' : names[0]!);
  }

  private _record(): void {
    // The slider gives the moment, so one dragged to at time scale 0 can be recorded too: 0.4 of
    // 1.5 seconds gives 0.6. Without a figure it is 0.
    this.recordTimes.push(this.sliderPlay.progress * (this.spine?.skeleton.duration ?? 0));
    this.refreshRecordTime();
  }

  private _showProgress(): void {
    this.labelProgressPlay.text = `palyProgress: ${this.sliderPlay.progress.toFixed(2)}`;
  }
}
