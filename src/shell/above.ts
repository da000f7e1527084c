import type { Node, Vec2 } from '@/engine';
import type { DialogBase, StageType } from '@/framework';

/** An item that the player receives, as the queue of got-item dialogs takes it. */
export interface GotItem {
  itemId: number;
  amount: number;
  /** Pairs of an amount and 0. */
  amountSteps?: [number, number][];
  customerContext?: object;
  notBlue?: boolean;
}

/** What the bridge to the SDK and the ads need from rooms that stand on them. They fill it in at start-up. */
export interface Above {
  player: {
    getItemAmount(itemId: number): number;
    addItemAmount(itemId: number, change: number, reason: string): void;
    /** Rolls what is in a box, as pairs of item and amount, and adds nothing. */
    openItemBox(boxId: number): [itemId: number, amount: number][];
    setUid(uid: string): void;
  };
  guide: {
    isGuiding(): boolean;
    forceFinishAllGuides(): void;
    /** A node that a view has made known to the tutorial, such as "vHubScene.nodeGoldIcon". */
    getGuideNode(name: string): Node | null;
  };
  game: {
    /** Seconds since the game began. */
    getBeginGamePassTime(): number;
    /** False until the player has been in the game once: then it begins with a level, not with the hub. */
    isEnterHub(): boolean;
    setEnterHub(): void;
  };
  role: {
    /** Whether the tick box that offers a video may show again. */
    isLastGouModeCd(): boolean;
    setLastGouModeShowTime(seconds: number): void;
  };
  /** The main line. */
  stage: {
    getCurStageId(): number;
    /** Name of the current level's class. */
    getCurMapName(): string;
    setStageTypeUnlocked(stageType: StageType): void;
  };
  /** Who keeps the progress of which kind. */
  stageKinds: Partial<
    Record<StageType, { unlockAllStage(): void; getPassCount(): [passed: number, total: number] }>
  >;
  tip: {
    showMsgTip(text: string): void;
    addGotItemTipGroup(items: GotItem[]): void;
    showNativeBanner(adEventId: string, parent: Node, offset?: Vec2): void;
    alertPrompt2(
      title: string,
      content: string,
      text1: string,
      text2: string,
      callback1: (() => void) | null,
      callback2: (() => void) | null,
    ): DialogBase;
    alertCloseablePrompt(
      title: string,
      content: string,
      cancelText: string,
      confirmText: string,
      callback: () => void,
    ): DialogBase;
  };
}

const ignore = () => {};
const noDialog = (): never => {
  throw new Error('Nobody shows dialogs yet.');
};

/** A player without anything, who follows no guide. */
export const above: Above = {
  player: {
    getItemAmount: () => 0,
    addItemAmount: ignore,
    openItemBox: () => [],
    setUid: ignore,
  },
  guide: { isGuiding: () => false, forceFinishAllGuides: ignore, getGuideNode: () => null },
  game: { getBeginGamePassTime: () => 0, isEnterHub: () => true, setEnterHub: ignore },
  role: { isLastGouModeCd: () => false, setLastGouModeShowTime: ignore },
  stage: { getCurStageId: () => 1, getCurMapName: () => '', setStageTypeUnlocked: ignore },
  stageKinds: {},
  tip: {
    showMsgTip: ignore,
    addGotItemTipGroup: ignore,
    showNativeBanner: ignore,
    alertPrompt2: noDialog,
    alertCloseablePrompt: noDialog,
  },
};

export function provideAbove(provided: Partial<Above>): void {
  Object.assign(above, provided);
}
