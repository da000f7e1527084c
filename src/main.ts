import { startBrowser, WebAudioOutput } from '@/engine';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrSound } from '@/shell/mgrSound';
import { openDeveloperDoors } from './developer';
import { init } from './init';
import './modules';

/** The scene in which the player enters. */
const FIRST_VIEW = 'vLoadingScene';

await startBrowser(document.getElementById('game')!);
if ('AudioContext' in window) mgrSound.setOutput(new WebAudioOutput());
init();
mgrDirector.refreshSceneSize();
if (!openDeveloperDoors()) mgrDirector.enterScene(FIRST_VIEW);
