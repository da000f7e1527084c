import { ViewBase } from '../views/ViewBase';
import { withStates } from './withStates';

export class FSMViewBase extends withStates(ViewBase) {}
