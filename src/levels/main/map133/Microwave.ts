import { Component, call, delay, Label, repeat, seq } from '@/engine';
import { type CutScene, cutScene } from '@/level/kit';

const SECONDS = 10;

/** Counts down while it has food and power. After a cut it begins anew. */
export class Microwave extends Component {
  onDone: () => void = () => {};

  private weiBoLuState: 'empty' | 'heating' | 'cut' | 'done' = 'empty';
  private _countdown: CutScene | null = null;

  /** Its plug is not to be touched. */
  get isInUse(): boolean {
    return this.weiBoLuState === 'heating' || this.weiBoLuState === 'done';
  }

  get isCut(): boolean {
    return this.weiBoLuState === 'cut';
  }

  heat(): void {
    let time = SECONDS;
    const write = () => (this.node.getComponentInChildren(Label)!.text = String(time--));
    this._become('heating');
    write();
    this._countdown = cutScene(
      this.node,
      repeat(SECONDS, seq(delay(1), call(write))),
      call(() => this.onDone()),
      call(() => (this.weiBoLuState = 'done')),
      delay(1),
      call(() => this._become('done')),
    );
  }

  cut(): void {
    this._countdown?.stop();
    this._become('cut');
  }

  private _become(state: Microwave['weiBoLuState']): void {
    this.weiBoLuState = state;
    this.node.find('nodeWeiBoLuOn')!.active = state === 'heating';
  }
}
