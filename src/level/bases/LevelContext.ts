import type { Label, Node, Vec2 } from '@/engine';
import type { GameModel, StageType, ViewBase } from '@/framework';

/** What a scene lends the level that it hosts. Both read and write the same record. */
export interface LevelContext<Scene extends ViewBase = ViewBase> {
  stageId: number;
  stageType?: StageType;
  gameSceneRef: Scene;
  /** Move it to move the picture. */
  camera: Node;
  /** Where a climber goes on. */
  lastRolePos?: Vec2;
  gameModel?: GameModel;
  /** The last attempt was lost, so somebody may have a word of advice. */
  bFail?: boolean;
  /** Of levels in which lines are drawn: the surface for the next stroke. */
  physicLineNode?: Node;
  /** Of the same: counts down after the first stroke. */
  labelTime?: Label;
}
