import type { Node } from '@/engine';
import { DialogBase, type ViewBase } from '@/framework';
import { stages } from '@/player/progress/stages';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { Stage } from './findStage';

/** Any scene; those of stages keep their level in `_map`. */
export type Scene = ViewBase & { _map?: ViewBase | null; _bEnd?: boolean };

export const currentScene = () => mgrDirector.getSceneRoot().children.at(-1) as Scene | undefined;

const isDialog = (node: Node) => node instanceof DialogBase;
export const openDialogs = () => mgrDirector.getUIRoot().children.filter(isDialog);

/** Opens a stage as its chooser would: in the scene of its kind, and current in its manager. */
export function openStage(stage: Stage, more = {}): void {
  const { scene, stageType, stageId, gameModel } = stage;
  const variant = stage.isVariant && { mapName: stage.level };
  stages[stageType].setCurStageId(stageId, gameModel);
  mgrDirector.enterScene(scene, { stageId, stageType, gameModel, ...variant, ...more });
}

/** Whether the stage's scene stands, with its level in it. */
export function isOpen(stage: Stage): boolean {
  const scene = currentScene();
  const shown = scene?.context as Partial<Stage> | undefined;
  // The scene of a single kind isn't told which kind it shows.
  const { stageId, stageType = stage.stageType } = shown ?? {};
  const isAnother = stageId !== stage.stageId || stageType !== stage.stageType;
  if (isAnother || scene?.context.__viewName !== stage.scene) return false;
  return !!(stage.level ? scene._map : scene)?.isResourceLoaded();
}
