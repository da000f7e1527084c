import { delay, forever, type Node, repeat, rotateTo, seq } from '@/engine';
import type { EventTouchEx } from '@/framework';
import { HudLevel } from '@/level/kit/hud/HudLevel';

/** Seconds between two rounds in which the buttons wriggle, one after the other. */
const PATIENCE = 4;

/** 垫脚石 No stone far and wide, but three round buttons that a hero can stand on. */
export class map023 extends HudLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    [this.nodeTip, this.nodeRestart, this.nodeStop].forEach((button, i) => {
      button!.runAction(forever(wriggle(0.2 * i)));
    });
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
  // It may still be popping in.
  node.stopAllActions();
  node.scale = 1;
  node.angle = 0;
  node.setPosition(node.x + x, node.y + y);
}
