/*
 * Runs tutorials with two slots: the active step, either on the screen or waiting for its start
 * trigger, and the pending step, which waits for its nodes. Points arrive by message and move the
 * active step on or look for a new one; registering a node sends a point too, and may start the
 * pending step. startGuide shows a step, completeGuide reports it and prepares the next, and
 * cancelGuide clears it. Completed ids go to the record and decide which guides remain available.
 * All state is static, so one tutorial runs at a time.
 */
import { getHost, type Node } from '@/engine';
import { Const, Manager } from '@/framework';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import { mgrTip } from '@/shell/tips/mgrTip';
import { type GuidePoint, matches, type Trigger } from './triggers';

declare module '@/framework' {
  interface Messages {
    /** Something happened that a tutorial may wait for. */
    MSG_GUIDE_POINT: GuidePoint;
    MSG_GUIDE_BEGIN: unknown;
    MSG_GUIDE_END: unknown;
  }
}

export type GuideRow = TableRows['guide_db'];

export interface GuideStep {
  guideId: number;
  /**
   * An index into the guide's rows, starting at 0.
   */
  step: number;
}

/** What a step shows of the screen, and which touches it lets through. */
export const GuideMaskType = {
  none_passAll: 0,
  none_blockkAll: 1,
  none_passHole: 2,
  mask_passAll: 3,
  mask_blockAll: 4,
  mask_passHole: 5,
} as const;
/**
 * The union of the numbers 0 to 5, under the same name as the object that holds them.
 */
export type GuideMaskType = (typeof GuideMaskType)[keyof typeof GuideMaskType];

/** What the tutorial needs of the view that shows a step. */
interface GuideView extends Node {
  show(): void;
  hideAndRemove(): void;
}

/**
 * Leads the player through a feature step by step, as the table `guide_db` says. Views make nodes known by name
 * and report what happens; triggers decide which step that starts, completes or cancels.
 */
export class mgrGuide extends Manager {
  /**
   * A node may be destroyed while its name is still here, so read through getGuideNode, which
   * checks that.
   */
  static registeredNodes: Record<string, Node | undefined> = {};
  /**
   * Used as a set. Keys are text at run time, hence the conversion to numbers when saving.
   */
  static completedGuideIds: Record<string, true> = {};
  /** By their decimal text, rising. */
  static availableGuideIds: number[] = [];
  static activeGuideId: number | null = null;
  /**
   * Null exactly when the guide id is; _setActive writes both.
   */
  static activeGuideStep: number | null = null;
  /** The active step is on the screen. */
  static bStart = false;
  /** A step that waits for its nodes. */
  static reactiveGuideId: number | null = null;
  static reactiveGuideStep: number | null = null;
  static guideView: GuideView | null = null;
  /**
   * While this is set, points are ignored and the pending step doesn't start.
   */
  static bDebugCloseGuide = false;

  static override init(): void {
    super.init();
    mgrGuide.registeredNodes = {};
    mgrGuide.guideView = null;
    mgrGuide.bDebugCloseGuide = false;
    mgrGuide._setActive(null);
    mgrGuide._setPending(null);
  }

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    this.registerListeners({ MSG_GUIDE_POINT: this.onMsgGuidePoint });
  }

  static override loadRecord(): void {
    const stored = mgrRecord.getData<{ completedGuideIds?: number[] }>('guide');
    // Without a record no guide counts as completed.
    const completed = stored?.completedGuideIds ?? [];
    mgrGuide.completedGuideIds = Object.fromEntries(completed.map((id) => [id, true]));
    mgrGuide.refreshAvailableGuideIds();
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { guide: { completedGuideIds: [0] } };
  }

  static override saveRecord(): void {
    const completedGuideIds = Object.keys(mgrGuide.completedGuideIds).map(Number);
    mgrRecord.setData('guide', { completedGuideIds });
  }

  static refreshAvailableGuideIds(): void {
    const ids = Object.keys(mgrCfg.getDb('guide_db') ?? {});
    const open = ids.filter((id) => !mgrGuide.completedGuideIds[id]);
    // Sorted as text, so 7, 20 and 101 become 101, 20, 7. The order matters: _begin starts the
    // first guide that fits.
    mgrGuide.availableGuideIds = open.sort().map(Number);
    log('log', 'refreshAvailableGuideIds', mgrGuide.availableGuideIds);
  }

  static forceFinishAllGuides(): void {
    for (const id of Object.keys(mgrCfg.getDb('guide_db') ?? {})) {
      // Marks repeating guides too, which completeGuide leaves open.
      mgrGuide.completedGuideIds[id] = true;
    }
    mgrGuide.saveRecord();
    mgrGuide.refreshAvailableGuideIds();
  }

  static isGuideCompleted(guideId: number): boolean {
    return !!mgrGuide.completedGuideIds[guideId];
  }

  static isGuiding(): boolean {
    // A step that waits for its start trigger counts as guiding; a pending one doesn't.
    return !!mgrGuide.guideView || mgrGuide.activeGuideId !== null;
  }

  // --- nodes that steps point at

  static registerGuideNode(name: string, node: Node): void {
    // Registering the same node again does nothing, so no second point is sent. Another node under
    // a known name first unregisters the old one.
    const known = mgrGuide.registeredNodes[name];
    if (known === node) return;
    if (!node?.isValid) {
      log('warn', `mgrGuide.registerGuideNode node is invalid! name = ${name}.`);
      return;
    }
    if (known) mgrGuide.unregisterGuideNode(name);
    // Stored before the point goes out, so that a step triggered by "hub.buttonStart.register"
    // finds its node. The pending step is tried last and stays put if a step is on the screen by
    // then.
    mgrGuide.registeredNodes[name] = node;
    this.sendMsg('MSG_GUIDE_POINT', { id: `${name}.register` });
    mgrGuide._tryStartPending();
  }

  static unregisterGuideNode(name: string): void {
    // Sent while the name can still be looked up. This doesn't end a step that uses the node;
    // onGuideNodeUnregister does.
    this.sendMsg('MSG_GUIDE_POINT', { id: `${name}.unregister` });
    delete mgrGuide.registeredNodes[name];
  }

  static getGuideNode(name: string): Node | null {
    const node = mgrGuide.registeredNodes[name];
    return node?.isValid ? node : null;
  }

  static getGuideNodes(names?: readonly string[] | null): Node[] {
    // Missing and destroyed nodes are dropped, so with the second of three names absent the result
    // has two nodes, and positions no longer match the names.
    return (names ?? []).flatMap((name) => mgrGuide.getGuideNode(name) ?? []);
  }

  /** For views that take away what the player is being shown. */
  static onGuideNodeUnregister(name: string): void {
    if (!mgrGuide._activeRow()?.nodeNames?.includes(name)) return;
    log('warn', "mgrGuide.onGuideNodeUnregister active guild's node unregister! cancel it!");
    mgrGuide.cancelGuide();
  }

  // --- what happens

  static onMsgGuidePoint(point: GuidePoint): void {
    mgrGuide.onGuidePoint(point.id, point);
  }

  static onGuidePoint(id: string, payload: object = {}): void {
    if (mgrGuide.bDebugCloseGuide) return;
    // The id comes last, so a field of that name in the payload can't replace it.
    const point = { ...payload, id };
    if (mgrGuide.activeGuideId !== null) mgrGuide._goOn(point);
    // Asked anew and not as an else: if the point has just ended the active guide, the same point
    // may begin another.
    if (mgrGuide.activeGuideId === null) mgrGuide._begin(point);
  }

  private static _goOn(point: GuidePoint): void {
    const row = mgrGuide._activeRow();
    if (!mgrGuide.bStart) {
      mgrGuide._tryStartActive(point);
      return;
    }
    // Cancelling is looked at first, so a point that fits both triggers cancels the step.
    if (matches(row?.cancelTrigger, point)) mgrGuide.cancelGuide();
    else if (matches(row?.completeTrigger, point)) {
      mgrGuide.completeGuide(mgrGuide.activeGuideId!, mgrGuide.activeGuideStep!);
      // The next step may wait for the very point that completed this one, so it gets its chance
      // at once.
      if (!mgrGuide.bStart && mgrGuide.activeGuideId) mgrGuide._tryStartActive(point);
    }
  }

  private static _tryStartActive(point: GuidePoint): void {
    if (!canStart(mgrGuide._activeRow(), point)) return;
    mgrGuide.startGuide(mgrGuide.activeGuideId!, mgrGuide.activeGuideStep!);
  }

  private static _begin(point: GuidePoint): void {
    for (const guideId of mgrGuide.availableGuideIds) {
      for (const [step, row] of rowsOf(guideId).entries()) {
        // Any row marked as a start step may open the guide, not just the first.
        if (row.bStartStep && canStart(row, point)) {
          mgrGuide.startGuide(guideId, step);
          return;
        }
        const [first] = (row.startTrigger ?? []) as Trigger[];
        // Reached when the step didn't start, for instance for want of its nodes. The id of its
        // first trigger is enough to remember it; as there is one slot, a later match replaces an
        // earlier one.
        if (first?.[0] === point.id) mgrGuide._setPending({ guideId, step });
      }
    }
  }

  private static _tryStartPending(): void {
    const { reactiveGuideId: guideId, reactiveGuideStep: step } = mgrGuide;
    if (guideId === null || step === null || mgrGuide.bStart || mgrGuide.bDebugCloseGuide) return;
    if (!hasNodes(rowsOf(guideId)[step])) return;
    // Left in place, it would start the same step again at the next registration after the step
    // had ended.
    mgrGuide._setPending(null);
    mgrGuide.startGuide(guideId, step);
  }

  // --- steps

  static startGuide(guideId: number, step: number): void {
    mgrGuide._removeView();
    mgrGuide._setActive({ guideId, step });
    // Must follow _setActive, which lowers the flag.
    mgrGuide.bStart = true;
    log('log', '开始引导', guideId, step);
    const row = rowsOf(guideId)[step];
    if (!row) return;
    mgrGuide._showView(row, { guideId, step });
    mgrGuide._send(row.startMsg);
    reportStages(row.reportStage1, row.reportStage2);
  }

  static completeGuide(guideId: number, step: number): void {
    const rows = rowsOf(guideId);
    const row = rows[step];
    // A guide that the table lacks has nothing to report or mark, so it is just cleared.
    if (!rows.length) {
      mgrGuide.cancelGuide();
      return;
    }
    if (row?.endReportEventId)
      mgrSdk.statisCommonEvent(row.endReportEventId, row.endReportEventDesc);
    if (row) reportStages(row.reportStage3, row.reportStage4);
    // With three rows, step 2 is the last. Whether the guide repeats is read from its first row
    // alone.
    const isLast = step >= rows.length - 1;
    if (isLast && !rows[0].bRepeat) mgrGuide._markCompleted(guideId);
    // The step is cleared before its end message goes out, so listeners don't find it active.
    // _prepare comes last, because cancelling after it would wipe the step it has set.
    mgrGuide.cancelGuide();
    mgrGuide.doSendEndMsg(guideId, step);
    if (!isLast) mgrGuide._prepare(guideId, step + 1);
  }

  private static _markCompleted(guideId: number): void {
    mgrGuide.completedGuideIds[guideId] = true;
    mgrGuide.saveRecord();
    mgrGuide.refreshAvailableGuideIds();
  }

  /** A step with a start trigger waits for that, one without only for its nodes. */
  private static _prepare(guideId: number, step: number): void {
    const { startTrigger, nodeNames } = rowsOf(guideId)[step];
    // Made active but not started: onGuidePoint then tries its start trigger with each point.
    // Otherwise every named node must be there, so one of two leaves the step pending.
    if (startTrigger?.length) mgrGuide._setActive({ guideId, step });
    else if (mgrGuide.getGuideNodes(nodeNames).length < (nodeNames?.length ?? 0)) {
      mgrGuide._setPending({ guideId, step });
    } else mgrGuide.startGuide(guideId, step);
  }

  static doSendEndMsg(guideId: number, step: number): void {
    mgrGuide._send(rowsOf(guideId)[step]?.endMsg);
  }

  /** Ends the active step without completing it. */
  static cancelGuide(): void {
    log('warn', ' 取消引导', mgrGuide.activeGuideId, mgrGuide.activeGuideStep);
    // The pending step and the completed ids are left alone.
    mgrGuide._setActive(null);
    mgrGuide._removeView();
  }

  static getbDebugCloseGuide(): boolean {
    return mgrGuide.bDebugCloseGuide;
  }

  /** No tutorial until the program starts again. */
  static _debugCancelDebug(): void {
    // Set before cancelling, so that nothing set off by the cancel can begin another guide.
    mgrGuide.bDebugCloseGuide = true;
    mgrGuide.cancelGuide();
    mgrTip.showMsgTip('取消新手引导');
  }

  // --- inside

  private static _showView(row: GuideRow, step: GuideStep): void {
    const view = mgrDirector.createView('vGuideView', { ...step });
    // Without a view the step stays active, and its triggers still work.
    if (!view) return;
    const [target] = mgrGuide.getGuideNodes(row.nodeNames);
    mgrGuide.guideView = view as unknown as GuideView;
    layerOf(target).addChild(view, Const.GLOBAL_ORDER_DIALOG);
    mgrGuide.guideView?.show();
  }

  private static _removeView(): void {
    const view = mgrGuide.guideView;
    // Forgotten before it is told to go, so code that runs during the removal sees no view.
    mgrGuide.guideView = null;
    if (view?.isValid) view.hideAndRemove();
  }

  private static _send(msg?: readonly unknown[] | null): void {
    // The first element is the message name, the second its payload; an empty or missing list
    // sends nothing.
    if (msg?.length) this.sendMsg(msg[0] as string, msg[1]);
  }

  private static _activeRow(): GuideRow | undefined {
    const { activeGuideId: id, activeGuideStep: step } = mgrGuide;
    return id === null || step === null ? undefined : rowsOf(id)[step];
  }

  private static _setActive(next: GuideStep | null): void {
    mgrGuide.activeGuideId = next?.guideId ?? null;
    mgrGuide.activeGuideStep = next?.step ?? null;
    mgrGuide.bStart = false;
  }

  private static _setPending(next: GuideStep | null): void {
    mgrGuide.reactiveGuideId = next?.guideId ?? null;
    mgrGuide.reactiveGuideStep = next?.step ?? null;
  }
}

const log = (level: 'log' | 'warn', ...parts: unknown[]) => getHost().log(level, ...parts);

/**
 * Whole-number keys come out in rising order, so rows numbered from 0 without gaps sit at the
 * index of their step. An unknown guide gives an empty array.
 */
const rowsOf = (guideId: number): GuideRow[] =>
  Object.values(mgrCfg.get_from_guide_db(guideId) ?? {});

/**
 * One of the named nodes is enough here, and a step that names none is always ready.
 */
const hasNodes = (row?: GuideRow) =>
  !row?.nodeNames?.length || mgrGuide.getGuideNodes(row.nodeNames).length > 0;

const canStart = (row: GuideRow | undefined, point: GuidePoint) =>
  matches(row?.startTrigger, point) && hasNodes(row);

/** A step lies over the scene or over the dialogs, wherever its target is. */
function layerOf(target: Node | undefined): Node {
  const layers = [mgrDirector.getSceneRoot(), mgrDirector.getUIRoot()];
  // Climbs from the target's parent to the first of the two layers. Without a target, or outside
  // both, the view goes on the root.
  for (let node = target?.parent; node; node = node.parent) if (layers.includes(node)) return node;
  return mgrDirector.getRoot();
}

function reportStages(ended: number, started: number): void {
  // Zero means nothing to report. If a row has both, the ended stage is reported before the
  // started one.
  if (ended) mgrSdk.statisOnStageEnd(String(ended), 1, '0');
  if (started) mgrSdk.statisOnStageStart(String(started), '0');
}
