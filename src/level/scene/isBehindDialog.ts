import { NodeTouch } from '@/engine';
import { DialogBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** A dialog keeps new fingers from the stage. Keys, and fingers that came down before, have to ask. */
export const isBehindDialog = () =>
  mgrDirector
    .getUIRoot()
    .children.some(
      (view) => view instanceof DialogBase && view.layerShadow?.hasListener(NodeTouch.start),
    );
