import { Const, GameModel, StageType } from '@/framework';
import type { Game } from '@/play/newGame';
import { openByName } from '@/play/openByName';

const files = import.meta.glob([
  '/src/{portal,shell,level,meta,stages}/**/v[A-Z]*{Dialog,Scene}.ts',
]);

/** Every scene and dialog of the game. */
export const VIEWS = Object.keys(files).map((path) => path.replace(/^.*\/|\.ts$/g, ''));

/** What views are opened with that need more than a stage's number. */
const CONTEXTS: Record<string, object> = {
  vStageGirlChooseDialog: { stageType: StageType.girl },
  vDFinderTipDialog: { count: 3, tip: '晴朗的一天' },
  vGotItemDialog: { itemId: Const.ITEM_ID_ENERGY, amount: 5 },
  vGotPartDialog: { partId: 10001 },
  vPartTrialDialog: { partId: 10001 },
  vPFinderTipDialog: { count: 8, tip: '市集', gameModel: GameModel.EASY },
  vPromptDialog: { btnTexts: ['取消', '确定'] },
  vStageSpecialUnlockDialog: { stageType: StageType.girl },
};

/** Opens a view by itself, as the game would somewhere. */
export async function openView(name: string, game: Game): Promise<void> {
  await openByName(name, { stageId: 1, stageType: StageType.normal, ...CONTEXTS[name] });
  await game.nextFrame();
}
