import { openDeveloperDoors } from '@/dev/developer';
import { getHost, setHost, WebAudioOutput } from '@/engine';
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

export function startGame(): void {
  setHost(withConsent(getHost()));
  if ('AudioContext' in window) mgrSound.setOutput(new WebAudioOutput());
  mgrNative.controller = QVSDK;
  init();
  mgrDirector.refreshSceneSize();
  if (openDeveloperDoors()) return;
  mgrDirector.enterScene('vFirstScene', {
    fOnAgreed: () => mgrDirector.enterScene('vLoadingScene'),
  });
}
