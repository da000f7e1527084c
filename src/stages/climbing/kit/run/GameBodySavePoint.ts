import { moveTo, type Vec2 } from '@/engine';
import { StageType } from '@/framework';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { stages } from '@/player/progress/stages';

/** Where a climber goes on after a fall. Its child "flag" stands at y 0 once the point is saved. */
export class GameBodySavePoint extends CountedTrigger {
  /** The climb that it belongs to; for the eyes of level makers. */
  stageId = 1;
  /** Its number within that climb. */
  serialId = 1;
  override count = 1;

  override onLoad(): void {
    super.onLoad();
    const flag = this.node.getChildByName('flag');
    if (flag && this._isSaved()) flag.y = 0;
  }

  override _answer(): void {
    this.trySavePoint(this.node.position);
  }

  trySavePoint(position?: Vec2 | null): void {
    if (!position || this._isSaved()) return;
    climbing().savePoint(position, this.serialId);
    const flag = this.node.getChildByName('flag');
    flag?.runAction(moveTo(0.3, flag.x, 0));
  }

  private _isSaved(): boolean {
    return climbing().tempStageInfo.serialIds[this.serialId] === true;
  }
}

const climbing = () => stages[StageType.iwanner];
