import { color, Label, type Node } from '@/engine';
import { LayerColor, registerTouchHandler } from '@/framework';
import type { LoadCycle, ShowCycle } from '@/sdk/ads/display/cycles';
import type { NativeWidget } from '@/sdk/ads/display/QVNativeItem';
import type { ChannelWidget } from '@/sdk/ads/display/WidgetItem';
import { QVTimer } from '@/sdk/core/services/QVTimer';
import type { AdStyle, QVAdvNativeData } from '@/sdk/panels/IMCPanel';
import { addBox } from '@/sdk/panels/nodes';
import { mgrDirector } from '@/shell/director/mgrDirector';

/* A channel of our own, whose ads are numbered so that one sees them being renewed. */

/** Seconds. */
const LOAD_TIME = 0.3;
const SIZE = { width: 360, height: 70 };

/** The development server has the game's drawings as files. */
const addressOf = (picture: string) => `${location.origin}/resources/${picture}.svg`;

/** Draws its ads itself: a banner or a custom ad. */
export class HouseWidget implements ChannelWidget {
  private _unit = '';
  private _count = 0;
  private _node: Node | null = null;

  init(arg: string): void {
    this._unit = arg;
  }

  load(cycle: LoadCycle): void {
    this._count++;
    QVTimer.callLater(LOAD_TIME, () => cycle.onLoad());
  }

  show({ x, y }: AdStyle, cycle: ShowCycle): void {
    this.close();
    const canvas = mgrDirector.getCanvas();
    const node = canvas.addChild(new LayerColor(color('#f7b733')));
    node.setContentSize(SIZE.width, SIZE.height);
    node.x = (canvas.width - SIZE.width) * (x - 0.5);
    node.y = (canvas.height - SIZE.height) * (y - 0.5);
    addBox(node, 'text').addComponent(Label, { text: `${this._unit} 第 ${this._count} 条` });
    registerTouchHandler(node, (event) => event.isClick() && cycle.onClick());
    this._node = node;
    cycle.onShow();
  }

  close(): void {
    this._node?.destroy();
  }

  destroy(): void {
    this.close();
  }
}

/** Delivers only texts and pictures, for the SDK to draw. */
export class HouseSource implements NativeWidget {
  private _count = 0;

  init(): void {}
  show(): void {}
  click(): void {}

  load(cycle: LoadCycle<QVAdvNativeData>): void {
    const title = `木箱 第 ${++this._count} 条`;
    const picture = addressOf('2d/game/common/crate');
    const ad = { title, desc: '结实耐用，可以垫脚', url: picture, icon: picture };
    QVTimer.callLater(LOAD_TIME, () => cycle.onLoad(ad));
  }
}
