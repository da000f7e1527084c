import { SceneBase } from '../views/SceneBase';
import { withStates } from './withStates';

export class FSMSceneBase extends withStates(SceneBase) {}
