import type { Node } from '@/engine';
import { bind, type EventTouchEx } from '@/framework';
import { HudLevel } from '@/level/kit';

/** 垫脚石 No stone far and wide, but three round buttons that a hero can stand on. */
export class map023 extends HudLevel {
  nodeDoorEnd = bind();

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

function drag(node: Node, event: EventTouchEx): void {
  if (event.name !== 'moved') return;
  const { x, y } = event.getDelta();
  node.setPosition(node.x + x, node.y + y);
}
