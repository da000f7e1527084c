import { getHost, setHost, startBrowser, WebAudioOutput } from '@/engine';
import { PlainPageSdk } from '@/portal/PlainPageSdk';
import { withConsent } from '@/portal/privacy';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrNative } from '@/shell/mgrNative';
import { mgrSound } from '@/shell/mgrSound';
import { openDeveloperDoors } from './developer';
import { init } from './init';
import './modules';

/** The scene in which the player enters, after the notices. */
const FIRST_VIEW = 'vLoadingScene';

await startBrowser(document.getElementById('game')!);
setHost(withConsent(getHost()));
if ('AudioContext' in window) mgrSound.setOutput(new WebAudioOutput());
mgrNative.controller = new PlainPageSdk();
init();
mgrDirector.refreshSceneSize();
if (!openDeveloperDoors()) {
  mgrDirector.enterScene('vFirstScene', { fOnAgreed: () => mgrDirector.enterScene(FIRST_VIEW) });
}
