import { call, delay, fadeTo, type Node, seq } from '@/engine';
import { Const, EffectGoneWithWind } from '@/framework';
import { addCurtain, blockTouches } from '../frame/curtain';
import { getRoot } from '../frame/sceneTree';
import { hideLoadingTip, showLoadingTip } from '../widgets/loadingTip';
import { vWarpSceneNode } from '../widgets/vWarpSceneNode';

type Done = () => void;

/** Hides the screen while something beneath it changes. It keeps touches away from the first moment on. */
export interface Cover {
  /** It begins with a picture of the screen: the old scene may go at once, and the change lasts as long as the cover. */
  readonly bShowsOldScene?: boolean;
  close(onClosed: Done): void;
  open(onOpened: Done): void;
}

/** Seconds in which the screen turns black, and clears up again. */
const FADE = 0.2;

export function blackFade(): Cover {
  const curtain = addCurtain(1, 0);
  return {
    close: (onClosed) => void curtain.runAction(seq(fadeTo(FADE, 255), call(onClosed))),
    open(onOpened) {
      const end = () => {
        onOpened();
        curtain.destroy();
      };
      curtain.runAction(seq(fadeTo(FADE, 0), call(end)));
    },
  };
}

/**
 * A blue sheet with a turning egg on it closes over the screen.
 * @param beneath layers that are needed only until it has closed
 */
export function turningEgg(...beneath: Node[]): Cover {
  const blocker = addCurtain(5, 0);
  const warp = new vWarpSceneNode();
  getRoot().addChild(warp, Const.GLOBAL_ORDER_WARP + 8, 'vWarpSceneNode');
  return {
    close(onClosed) {
      warp.setEnterCb(() => {
        for (const layer of beneath) layer.destroy();
        onClosed();
      });
    },
    open(onOpened) {
      warp.setFinishCb(() => {
        warp.destroy();
        blocker.destroy();
        onOpened();
      });
      warp.loadFinish();
    },
  };
}

export function eggOverPicture(): Cover {
  return { ...turningEgg(...freezeScreen(6)), bShowsOldScene: true };
}

/** A picture of the screen as it is, in tiles that can blow away, over a black layer. */
function freezeScreen(order: number): [picture: EffectGoneWithWind, black: Node] {
  // Taken first, or it would show the black.
  const picture = new EffectGoneWithWind('test_gone_with_wind');
  blockTouches(picture);
  getRoot().addChild(picture, Const.GLOBAL_ORDER_WARP + order + 1);
  return [picture, addCurtain(order)];
}

/** Covers the screen for a moment; then its old picture blows away. */
export function playWarpEffect(done?: Done): void {
  const [picture, black] = freezeScreen(1);
  const egg = turningEgg();
  const blowAway = () => {
    black.destroy();
    picture.playStage2(done);
  };
  egg.close(() => egg.open(blowAway));
}

/** After a while, in seconds, the screen's old picture blows away. */
export function playWarpEffect1(done?: Done, pause = 1): void {
  const [picture, black] = freezeScreen(1);
  showLoadingTip('warp_scene');
  const blowAway = () => {
    hideLoadingTip('warp_scene');
    black.destroy();
    picture.playStage2(done);
  };
  getRoot().runAction(seq(delay(pause), call(blowAway)));
}
