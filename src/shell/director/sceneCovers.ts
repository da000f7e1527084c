import { call, delay, fadeTo, seq } from '@/engine';
import { Const, EffectGoneWithWind } from '@/framework';
import { hideLoadingTip, showLoadingTip } from '../tips/loadingTip';
import { vWarpSceneNode } from '../widgets/vWarpSceneNode';
import { addCurtain } from './curtain';
import { getRoot } from './sceneTree';

type Done = () => void;

/** Hides the screen while something beneath it changes. It keeps touches away from the first moment on. */
export interface Cover {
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

/** A blue sheet with a turning egg on it closes over the screen. */
export function turningEgg(shadow = 0): Cover {
  const blocker = addCurtain(5, shadow);
  const warp = new vWarpSceneNode();
  getRoot().addChild(warp, Const.GLOBAL_ORDER_WARP + 8);
  return {
    close: (onClosed) => warp.setEnterCb(onClosed),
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

/** A picture of the screen as it is, in tiles that can blow away. */
function addSnapshot(): EffectGoneWithWind {
  const picture = new EffectGoneWithWind('test_gone_with_wind');
  return getRoot().addChild(picture, Const.GLOBAL_ORDER_WARP + 2);
}

/** Covers the screen for a moment; then its old picture blows away. */
export function playWarpEffect(done?: Done): void {
  const black = addCurtain(1);
  const picture = addSnapshot();
  const egg = turningEgg();
  const blowAway = () => {
    black.destroy();
    picture.playStage2(done);
  };
  egg.close(() => egg.open(blowAway));
}

/** After a while, in seconds, the screen's old picture blows away. */
export function playWarpEffect1(done?: Done, pause = 1): void {
  const black = addCurtain(1);
  const picture = addSnapshot();
  showLoadingTip('warp_scene');
  const blowAway = () => {
    hideLoadingTip('warp_scene');
    black.destroy();
    picture.playStage2(done);
  };
  getRoot().runAction(seq(delay(pause), call(blowAway)));
}
