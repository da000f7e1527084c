import { color, Label, type Node, ref, tweenTo } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GROUND_Y, Picture, remark, wobble } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';
import { mgrSound } from '@/shell/sound/mgrSound';

/** On its posts it is out of the way of all that is thrown. */
const HOME = { x: 300, y: 85 };
/** Pixels of a pull that tears it off. */
const PULL = 40;
/** Its height under the finger and on the cable, and the ends of its way. */
const CABLE = { held: 140, hangs: 120, left: -310, right: 300 };
const TEAR_SOUND = 242;

/** The board is pulled up off its posts. From then on it slides along the cable while it is held up there. */
export class Advert extends ComponentBase {
  nodeLieKai: Node = null!;
  nodeRole: Node = null!;
  /** Under the finger, at the top. */
  private isTop = false;

  get isLoose(): boolean {
    return this.nodeLieKai.active;
  }

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this.onTouchAdpanel, this);
  }

  onTouchAdpanel(event: EventTouchEx): void {
    if (event.name === 'moved') this._pull(event);
    else if (!this.isLoose) wobble(this.node);
    else if (event.name !== 'began') {
      if (!this.isTop && event.isPull()) remark(this.nodeRole, '钩子卡住了，\n往上托着推！');
      this.isTop = false;
      this.node.runAction(tweenTo(0.2, { y: CABLE.hangs }));
    }
  }

  private _pull(event: EventTouchEx): void {
    const { node } = this;
    const { x, y } = event.getDelta();
    if (!this.isLoose) {
      if (event.getLocation().y - event.getStartLocation().y <= PULL) return;
      mgrSound.play(TEAR_SOUND);
      this.nodeLieKai.active = true;
      node.y = CABLE.held;
    }
    node.stopAllActions();
    node.y = Math.min(node.y + Math.max(y, 0), CABLE.held);
    this.isTop ||= node.y === CABLE.held;
    if (this.isTop) node.x = Tools.clampf(node.x + x, CABLE.left, CABLE.right);
  }
}

export const AdPanel = () => (
  <>
    <Picture path="2d/map121/cable" y={CABLE.hangs + 68} />
    <Picture path="2d/map121/posts" x={HOME.x} y={GROUND_Y} anchorY={0} />
    <node name="CC_nodeAdPanel" {...HOME} width={180} height={100}>
      <Advert nodeLieKai={ref('CC_nodeLieKai')} nodeRole={ref('CC_nodeRole')} />
      <Picture name="CC_nodeLieKai" path="2d/map121/tear" y={-58} active={false} />
      <Picture path="2d/map121/advert" y={12} />
      <node x={29} y={18} color={INK}>
        <Label text="弹力床垫" fontSize={25} />
      </node>
      <node x={29} y={-18} color={color('#e0403f')}>
        <Label text="来啥弹啥" fontSize={25} />
      </node>
    </node>
  </>
);
