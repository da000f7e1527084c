import { BlendFactor, getHost, Node, Sprite } from '@/engine';
import { ResourceType } from '../Const';
import { services } from '../services';
import { ViewBase } from '../views/ViewBase';
import { AnimNode, type AnimNodeEvent } from './AnimNode';
import { Spine, type SpineEvent } from './Spine';

/** What to show: a picture's path, or an id of the table that belongs to the type. */
export interface ResChoice {
  resType?: ResourceType;
  resId1?: string;
  /** The movement that a figure repeats, or the clip that an animated node plays. */
  resId2?: string;
}

const POOLS = new Map([
  [ResourceType.spine, 'spine'],
  [ResourceType.animNode, 'animNode'],
  [ResourceType.particle, 'particle'],
] as const);

/** Shows one thing that is chosen by type and id: a picture, a figure, an animated node or sparks. */
export class ResNode extends ViewBase<ResChoice> {
  bLoadFaild = false;
  /** For pictures whose colours have been multiplied by their alpha already. */
  bPremultiplyAlphaMode = false;
  resType: ResourceType = this.context.resType ?? ResourceType.sprite;
  resId1 = this.context.resId1 ?? '';
  resId2 = this.context.resId2 ?? '';
  /** What is on show. */
  nodeShown: Node | null = null;

  /** Counts the choices, from the moment it lives: what was loaded for an earlier one isn't shown. */
  private _choice = 0;
  private _playSpine: ((spine: Spine) => void) | null = null;
  private _playClip: ((animNode: AnimNode) => void) | null = null;

  override _loadResource(): void {
    this.loadRes();
  }

  override onDestroy(): void {
    super.onDestroy();
    this._clear();
  }

  setRes(resType: ResourceType, resId1: string, resId2 = ''): void {
    Object.assign(this, { resType, resId1, resId2 });
    if (this._choice > 0) this.loadRes();
  }

  /** Shows the present choice; the old one stays until it is there. */
  loadRes(): void {
    const choice = ++this._choice;
    this.bLoadFaild = false;
    this.unregisterAsyncValue('nodeResource');
    this.registerAsyncValue('_bLoadingFinished', false);
    this._fetch((node) => {
      if (!this.isValid || choice !== this._choice) {
        giveBack(node);
        return;
      }
      if (node?.isValid) this._show(node);
      else this.bLoadFaild = true;
      const bPooled = !this.bLoadFaild && this.resType !== ResourceType.sprite;
      this.registerAsyncValue('nodeResource', bPooled ? node : this);
      // A waiter may have chosen anew.
      if (choice === this._choice) this.registerAsyncValue('_bLoadingFinished', true);
    });
  }

  /** Now, or when the figure is there. */
  tryPlaySpineMov(
    movNames: string | readonly string[],
    bLoop = true,
    callback?: (event: SpineEvent) => void,
  ): void {
    this._playSpine = (spine) => {
      spine.play(movNames, bLoop);
      if (callback) spine.registerEventCallback(callback);
    };
    this._replay();
  }

  tryPlayAnimNode(clipName: string, callback?: (event: AnimNodeEvent) => void): void {
    this._playClip = (animNode) => {
      animNode.play(clipName);
      if (callback) animNode.registerEventCallback(callback);
    };
    this._replay();
  }

  private _fetch(done: (node: Node | null) => void): void {
    const { resType, resId1 } = this;
    if (resType === ResourceType.sprite) {
      const node = new Node('nodeSprite');
      const sprite = node.addComponent(Sprite);
      if (this.bPremultiplyAlphaMode) {
        sprite.setBlendFactors(BlendFactor.one, BlendFactor.oneMinusSourceAlpha);
      }
      sprite.loadSpriteFrame(resId1, () => done(sprite.frame ? node : null));
      return;
    }
    const pool = POOLS.get(resType);
    if (!pool) getHost().log('warn', 'ResNode.setRes, unknown resType', resType);
    const node = pool ? services.nodePool.get(pool, resId1) : null;
    if (node instanceof Spine) node.waitLoadingFinished(() => done(node.isLoaded() ? node : null));
    else done(node);
  }

  private _show(node: Node): void {
    this._clear();
    this.nodeShown = node;
    if (node instanceof Spine) node.play(this.resId2 || 'mov_1');
    if (node instanceof AnimNode) node.play(this.resId2);
    if (this.resType === ResourceType.sprite) node.setAnchorPoint(this.anchorX, this.anchorY);
    this.addChild(node);
    this._replay();
  }

  private _replay(): void {
    const { nodeShown } = this;
    if (nodeShown instanceof Spine) {
      this._playSpine?.(nodeShown);
      this._playSpine = null;
    } else if (nodeShown instanceof AnimNode) {
      this._playClip?.(nodeShown);
      this._playClip = null;
    }
  }

  private _clear(): void {
    giveBack(this.nodeShown);
    this.nodeShown = null;
  }
}

function giveBack(node: Node | null): void {
  if (!node?.isValid) return;
  if (node.name === 'nodeSprite') node.destroy();
  else services.nodePool.put(node);
}
