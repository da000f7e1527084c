import {
  type Action,
  Component,
  color,
  Label,
  ProgressBar,
  ScreenFixed,
  Sprite,
  tweenFloat,
} from '@/engine';
import { Tools } from '@/framework';
import { cutScene, win } from '@/level/kit';
import { RollingNumber } from '@/level/kit/counter';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';

/** Of both mood and work. */
const FULL = 100;
const COUNT_TIME = 0.5;

/** How he feels and how much he has done. The level is won when the work is. */
export class Progress extends Component {
  private _mood = 50;
  private _slide: Action | null = null;

  get isMiserable(): boolean {
    return this._mood === 0;
  }

  override onLoad(): void {
    this._bar.progress = this._mood / FULL;
    this._work.format = (percent) => `工作进度：${percent.toFixed(2)}%`;
  }

  changeMood(points: number): void {
    const bar = this._bar;
    this._mood = Tools.clampf(this._mood + points, 0, FULL);
    const [from, to] = [bar.progress, this._mood / FULL];
    if (this._slide) this.node.stopAction(this._slide);
    const slide = tweenFloat(2 * Math.abs(to - from), from, to, (share) => (bar.progress = share));
    this._slide = this.node.runAction(slide);
  }

  addWork(percent: number): void {
    if (this._work.value >= FULL) return;
    this._work.rollTo(this._work.value + percent, COUNT_TIME);
    if (this._work.value >= FULL) cutScene(this.node, win(COUNT_TIME));
  }

  private get _bar(): ProgressBar {
    return this.node.getComponentInChildren(ProgressBar)!;
  }

  private get _work(): RollingNumber {
    return this.node.getComponentInChildren(RollingNumber)!;
  }
}

/** Between the level's label and the buttons. */
export const ProgressPanel = () => (
  <node name="CC_nodeProgress" x={-18} y={238} width={600} height={50}>
    <ScreenFixed />
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <node x={-252} color={DEEP_BLUE}>
      <Label text="心情" fontSize={26} />
    </node>
    <node name="progressBar" x={-118} width={196} height={28}>
      <Sprite path="2d/ui/common/barBack" type="sliced" insets={edges(13)} />
      <node x={-94} anchorX={0} width={188} height={20}>
        <Sprite path="2d/ui/common/barFillGreen" type="sliced" insets={edges(9)} />
        <ProgressBar fullLength={188} />
      </node>
    </node>
    <node name="labelProgress" x={10} anchorX={0} color={color('#c8501a')}>
      <Label fontSize={27} />
      <RollingNumber />
    </node>
    <Progress />
  </node>
);
