import { assets, getHost, NodeEvent, setHost, WebAudioOutput } from '@/engine';
import { registerViews } from '@/framework';
import { vFirstScene } from '@/portal/firstScene/vFirstScene';
import { withConsent } from '@/portal/withConsent';
import { QVSDK } from '@/sdk';
import { mgrNative } from '@/shell/bridge/mgrNative';
import { vAgeTipDialog } from '@/shell/dialogs/vAgeTipDialog';
import { vPromptDialog } from '@/shell/dialogs/vPromptDialog';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { vLoadingScene } from '@/shell/loading/vLoadingScene';
import { mgrSound } from '@/shell/sound/mgrSound';
import { init } from './init';
import './modules';
// What the first scenes show comes along with the code.
import '@/portal/firstScene/vFirstScene.prefab';
import '@/shell/loading/vLoadingScene.prefab';

// Dialogs too: these two may be asked for before the other views have arrived.
registerViews({ firstViews: { vFirstScene, vLoadingScene, vAgeTipDialog, vPromptDialog } });

/** Resolves as soon as there is something to see. A developer may have asked for something else than the game. */
export async function startGame(openInstead = () => false): Promise<void> {
  setHost(withConsent(getHost()));
  if ('AudioContext' in window) mgrSound.setOutput(new WebAudioOutput());
  mgrNative.controller = QVSDK;
  init();
  const { nativeHost } = mgrNative;
  getHost().log('log', `native: ${!!nativeHost}, html5: ${mgrNative.isHtml5Platform()}`);
  mgrDirector.refreshSceneSize();
  if (openInstead()) return;
  await new Promise<void>((seen) => {
    mgrDirector.enterScene('vFirstScene', {
      fOnAgreed: () => mgrDirector.enterScene('vLoadingScene'),
      fOnLoadFinished: seen,
    });
    // When its files can't be had, a panel over everything says so.
    mgrDirector.getRoot().once(NodeEvent.childAdded, () => seen());
  });
  // The next scene's pictures come while the player reads.
  void assets.fetchAhead('view/scene/vLoadingScene', 'prefab');
}
