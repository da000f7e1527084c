import { getHost } from '@/engine';
import { bind, type PreloadEntry, StageType } from '@/framework';
import { vGameTipDialog } from '@/level/dialogs/vGameTipDialog';
import { breakLines } from '@/level/kit/speech/breakLines';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { filesOf, getMapData, type PuzzleStage, solutionOf } from '../puzzleData';
import { Board } from '../table/Board';
import { PuzzlePiece } from '../table/PuzzlePiece';
import { fitSuitcase } from '../table/Suitcase';

/** Characters of a line on the card: most phrases fit on one. */
const LINE = 14;
/** Lines may be uneven there, but no phrase is torn that needn't be. */
const TEARING = 200;

/** The tip of a puzzle is its packed suitcase, which needs a larger card than the question. */
export class vGamePuzzleTipDialog extends vGameTipDialog {
  nodeMap = bind();
  nodeSuitcase = bind();
  nodeButtons = bind();
  nodeButtonsPlace = bind();

  override get stageType(): StageType {
    return StageType.puzzle;
  }

  override _getResourceName(): string {
    return 'dialog/vGamePuzzleTipDialog';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return filesOf(this.context.stageId);
  }

  override doTip(): void {
    const { stageId } = this.context;
    const stage = mgrCfg.get_from_puzzle_stage_db(stageId);
    if (!stage) {
      getHost().log('warn', '关卡数据丢失！！！', stageId);
      return;
    }
    super.doTip();
    this.labelTip.text = breakLines(stage.tipText, LINE, TEARING);
    this.nodeButtons.position = this.nodeButtonsPlace.position;
    this.loadTip(stage);
  }

  loadTip(stage: PuzzleStage): void {
    const grid = getMapData(stage.mapId);
    this.nodeSuitcase.active = grid.length > 0;
    if (!grid.length) {
      getHost().log('warn', '关卡地图数据丢失！！！ stageId = ', stage.id, 'mapId = ', stage.mapId);
      return;
    }
    const board = new Board(this.nodeMap, grid);
    fitSuitcase(this.nodeSuitcase, board);
    for (const { itemId, anchor, angle } of solutionOf(stage)) {
      const corner = board.cellAt(anchor);
      if (!corner) continue;
      const piece = new PuzzlePiece(itemId, board.gridScale);
      piece.setAngle(angle);
      this.nodeMap.addChild(piece.texGridNode).worldPosition = board.placeFor(piece, corner);
      board.fillMapGridItem(piece, board.roomUnder(piece));
    }
  }
}
