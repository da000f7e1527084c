import { fadeIn, fadeOut, tweenFloat, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  CameraFollow,
  cutScene,
  dragAndDrop,
  hush,
  onTap,
  puff,
  Speech,
  wobble,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Thrown } from './Thrown';

/** No throw goes higher. */
export const CEILING = 1200;
/** Pixels below the screen's top at which the camera keeps his feet. */
const HEADROOM = 100;

/** 新 得心应手 The big hand takes the heart and the day off. The player has a hand of his own, and throws the hero. */
export class map527 extends mapBase {
  nodeBubble = bind(Speech);
  nodeFollow = bind(CameraFollow);
  nodeHand = bind();
  nodeHandGlad = bind();
  nodeHandTired = bind();
  nodeHeart = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeFollow: follow, nodeHand: hand, nodeHeart: heart, nodeRole: hero } = this;
    follow.from = mgrDirector.height / 2 - HEADROOM;
    follow.offset = -follow.from;
    const thrown = hero.addComponent(Thrown, { ceiling: CEILING });
    this.controls.refuseWhile(() => thrown.isHeld);
    // The hand's words would be dragged along the lower edge, over the pads.
    cutScene(
      this,
      until(() => hero.y > follow.from),
      hush(this.nodeBubble.node),
    );
    onTap(hand, () => {
      wobble(hand);
      this.nodeBubble.say();
    });
    dragAndDrop(heart, {
      targets: [{ at: hand, onDrop: () => this._giveHeart() }],
    });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGallery,
      // Thrown up from right below the door, he is in it before he is above the gallery.
      [GameMsgStrs[GameMsgIds.end]]: this.onMsgGallery,
    });
  }

  private _giveHeart(): void {
    this.nodeHeart.active = false;
    this.nodeHandTired.runAction(fadeOut(0.2));
    this.nodeHandGlad.runAction(fadeIn(0.2));
    puff(this.nodeHand, this.nodeHand.worldPosition);
    this.nodeBubble.say('心领了！\n你自己没有手吗？');
  }

  /** Up there the camera looks at him and the door, not at how far he has come. */
  onMsgGallery(): void {
    const { nodeFollow: follow } = this;
    follow.node.runAction(tweenFloat(0.6, follow.offset, 0, (offset) => (follow.offset = offset)));
  }
}
