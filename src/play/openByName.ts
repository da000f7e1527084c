/*
 * Turns a bare name into something on screen; when several stages answer to the name, the first is
 * taken.
 */
import { DialogBase, loadView } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { findStages, noSuch } from './findStage';
import { openStage } from './openStage';

/** Opens a stage, a scene or a dialog. */
export async function openByName(name: string, context: object = {}): Promise<void> {
  const [stage] = findStages(name);
  const View = await loadView(stage?.scene ?? name);
  // A `map…` name without a stage is refused even if its view loads.
  if (!View || (!stage && name.startsWith('map'))) {
    throw noSuch('view or stage', name);
  }
  if (stage) openStage(stage, context);
  else if (View.prototype instanceof DialogBase) mgrDirector.openDialog(name, context);
  else mgrDirector.enterScene(name, context);
}
