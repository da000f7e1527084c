import { getHost, Node, RenderTexture } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import { addInputBox } from './vEditorInputBox';

/** The frame has this size and stands on the origin of the target's parent; place and scale are the target's. */
export interface FrameInfo {
  x: number;
  y: number;
  width: number;
  height: number;
  scale: number;
}

export interface SaveImgContext {
  info?: Partial<FrameInfo>;
  targetNode: Node;
  targetNodeParent: Node;
  savePreCb?: () => void;
  savePostCb?: () => void;
}

const DEFAULTS: FrameInfo = { x: 0, y: 0, width: 50, height: 50, scale: 1 };
/** Pixels of a side; every graphics card can do that many. */
const LARGEST = 2048;

/** By the end of their holders' names: what they set, and their step. */
const BOXES = [
  ['X', 'x', 1],
  ['Y', 'y', 1],
  ['Width', 'width', 1],
  ['Height', 'height', 1],
  ['Scale', 'scale', 0.1],
] as const;

/** Moves a node beneath a frame, and hands over what the frame shows of it as a PNG file. */
export class vEditorSaveImg extends ViewBase<SaveImgContext> {
  nodeInputX = bind();
  nodeInputY = bind();
  nodeInputWidth = bind();
  nodeInputHeight = bind();
  nodeInputScale = bind();
  nodeMaskParent = bind();
  nodeMask = bind(Node, this.onTouchMask);
  nodeBtns = bind();
  buttonShow = bind(ScleableButton, this.onTouchButtonShow);
  buttonHide = bind(ScleableButton, this.onTouchButtonHide);
  buttonSave = bind(ScleableButton, this.onTouchButtonSave);

  readonly info: FrameInfo = { ...DEFAULTS, ...this.context.info };

  override _getResourceName(): string {
    return 'node/vEditorSaveImg';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [box, title, interval] of BOXES) {
      const onValueChanged = (value: number) => this._change({ [title]: value });
      addInputBox(this[`nodeInput${box}`], { title, interval, onValueChanged });
    }
    this.init();
  }

  init(): void {
    this._setFrameShown(true);
    this.nodeMaskParent.worldPosition = this.context.targetNodeParent.worldPosition;
    this.refreshShow();
  }

  /** Brings target, frame and boxes in line with `info`. */
  refreshShow(): void {
    const { x, y, width, height, scale } = this.info;
    Object.assign(this.context.targetNode, { x, y, scale });
    this.nodeMask.setContentSize(sideOf(width), sideOf(height));
    for (const [box, key] of BOXES) this[`nodeInput${box}`].inputBox?.setValue(this.info[key]);
  }

  onTouchMask(event: EventTouchEx): void {
    if (event.name !== 'moved') return;
    const { targetNode, targetNodeParent } = this.context;
    const way = event.getDeltaIn(targetNodeParent);
    this._change({ x: targetNode.x + way.x, y: targetNode.y + way.y });
  }

  onTouchButtonShow(event: EventTouchEx): void {
    if (event.isClick()) this._setFrameShown(true);
  }

  onTouchButtonHide(event: EventTouchEx): void {
    if (event.isClick()) this._setFrameShown(false);
  }

  onTouchButtonSave(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.context.savePreCb?.();
    this.saveImg();
    this.context.savePostCb?.();
    this.refreshShow();
  }

  saveImg(): void {
    const { targetNode } = this.context;
    const texture = new RenderTexture(this.nodeMask.width, this.nodeMask.height);
    texture.draw(targetNode);
    const png = texture.toPng();
    texture.destroy();
    if (png) getHost().offerFile(`${targetNode.name || 'image'}.png`, png);
  }

  private _change(values: Partial<FrameInfo>): void {
    Object.assign(this.info, values);
    this.refreshShow();
  }

  private _setFrameShown(bShown: boolean): void {
    this.nodeMask.active = bShown;
    this.buttonHide.node.active = bShown;
    this.buttonShow.node.active = !bShown;
  }
}

const sideOf = (wish: number) => Math.min(LARGEST, Math.max(1, Math.round(wish)));
