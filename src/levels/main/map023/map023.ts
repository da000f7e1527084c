import { delay, forever, type Node, repeat, rotateTo, seq } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { cutScene, lastWord, remark } from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';

/** Seconds between two rounds in which the buttons wriggle, one after the other. */
const PATIENCE = 4;

/** Pixels by which a pad has been pulled away, and no thumb has just slipped. */
const PULLED = 90;

/** Height below which a button serves as a stone. */
const IN_THE_WATER = 0;

/** 垫脚石 No stone far and wide, but three round buttons that a hero can stand on. */
export class map023 extends HudLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    [this.nodeTip, this.nodeRestart, this.nodeStop].forEach((button, i) => {
      button!.runAction(forever(wriggle(0.2 * i)));
    });
    const { nodeTouchLeft, nodeTouchRight, nodeTouchJump } = this._scene;
    this._needs(nodeTouchJump, '这个也圆，\n可我要用它跳！');
    for (const pad of [nodeTouchLeft, nodeTouchRight])
      this._needs(pad, '这个圆的不行，\n我要用它走路！');
  }

  /** The pads are as round as the buttons, but he can't do without them. */
  private _needs(pad: Node, line: string): void {
    registerTouchHandler(pad, (event) => {
      const way = Tools.pDistance(event.getLocation(), event.getStartLocation());
      if (event.isPull() && way > PULLED) remark(this.nodeRole, line);
    });
  }

  /** The one he has trodden on last, if he came that way. */
  override celebrateWin(): void {
    super.celebrateWin();
    const stones = [
      { button: this.nodeTip!, line: '我是来提示的，\n不是来垫脚的！' },
      { button: this.nodeRestart!, line: '踩着“重来”，\n居然没重来？' },
      { button: this.nodeStop!, line: '踩着“暂停”，\n还跑那么快？' },
    ];
    stones.sort((one, other) => other.button.x - one.button.x);
    const last = stones.find(({ button }) => button.y < IN_THE_WATER);
    if (!last) return;
    cutScene(this, delay(1), lastWord(last.button, last.line, { toThe: 'left' }));
  }

  override onTouchNodeTip(event: EventTouchEx): void {
    drag(this.nodeTip!, event);
    super.onTouchNodeTip(event);
  }

  override onTouchNodeRestart(event: EventTouchEx): void {
    drag(this.nodeRestart!, event);
    super.onTouchNodeRestart(event);
  }

  override onTouchNodeStop(event: EventTouchEx): void {
    drag(this.nodeStop!, event);
    super.onTouchNodeStop(event);
  }
}

/** As if it sat loose. */
function wriggle(after: number) {
  const shake = seq(rotateTo(0.08, 14), rotateTo(0.08, -14));
  return seq(delay(PATIENCE + after), repeat(2, shake), rotateTo(0.08, 0), delay(0.4 - after));
}

function drag(node: Node, event: EventTouchEx): void {
  if (event.name !== 'moved') return;
  const { x, y } = event.getDelta();
  node.stopAllActions();
  node.angle = 0;
  node.setPosition(node.x + x, node.y + y);
}
