import type { Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, GROUND_Y, remark, say, TRIED } from '@/level/kit';

const BALLOONS = ['balloon1', 'balloon2', 'balloon3'];
/** The door's courage, balloon by balloon. */
const BURST = ['喂！\n我的气球！', '别别别！\n我恐高！', '要掉啦——'];

/** 门飞起来啦！ Balloons carry the exit away. Burst them and it comes down again. */
export class map005 extends mapBase {
  nodeDoorEnd = bind();
  nodeBubble = bind();

  private _balloons: Node[] = [];
  private _burst = 0;
  private _bLanded = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._balloons = BALLOONS.map((name) => this.find(name)!);
    this.nodeDoorEnd.on(TRIED, () => {
      remark(this.nodeBubble, this._bLanded ? '脚沾地了，\n请进~' : '脚不沾地，\n恕不开门！');
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const burst = this._balloons.filter((balloon) => !balloon.active).length;
    if (burst > this._burst) this._exclaim(BURST[burst - 1]);
    this._burst = burst;
    // It has taken off from the ground, too.
    if (this._bLanded || !burst || this.nodeDoorEnd.y > GROUND_Y + 2) return;
    this._bLanded = true;
    this._exclaim('呼……还是\n地上踏实');
  }

  /** It has no time to finish what it was saying, and must not hide the balloons that are left. */
  private _exclaim(line: string): void {
    cutScene(this, say(this.nodeDoorEnd, line, { hold: 1.2, below: !this._bLanded }));
  }
}
