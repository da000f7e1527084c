import { DialogBase } from '../dialogs/DialogBase';
import { withStates } from './withStates';

export class FSMDialogBase extends withStates(DialogBase) {}
