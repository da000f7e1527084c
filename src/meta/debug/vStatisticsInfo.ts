/*
 * Turns messages of the running game into short logs on the screen. Each log has its own counter,
 * and a handler raises it, puts the number before its text and passes the line to cutAndMerge,
 * which drops the oldest lines. When a scene or dialog opens, the panel of expected points is also
 * rewritten from the config tables, looked up by view name. The counters belong to the instance,
 * so numbering starts at 1 with a new overlay and keeps rising after old lines have gone.
 */
import { Label } from '@/engine';
import { bind, ViewBase } from '@/framework';
import type { StatisticsArray } from '@/shell/bridge/report';
import { mgrCfg } from '@/shell/tables/mgrCfg';

/** Of each log. */
const MOST_LINES = 8;

/** Lies over the game and tells a tester which views open and what is reported. */
export class vStatisticsInfo extends ViewBase {
  nodeMid = bind();
  labelViewName = bind(Label);
  labelCurrViewPoints = bind(Label);
  labelTriggerVideoAd = bind(Label);
  labelTriggerPointItem = bind(Label);
  labelTriggerPointTimeOver = bind(Label);
  labelTriggerPointTimeStart = bind(Label);

  openedViewCount = 0;
  triggeredVideoCount = 0;
  stageStartCount = 0;
  stageEndCount = 0;
  itemChangeCount = 0;

  override _getResourceName(): string {
    return 'node/vStatisticsInfo';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      MSG_WARP_SCENE_COMPLETED: this.onMsgWarpSceneCompleted,
      MSG_DIALOG_ONLOAD: this.onMsgDialogOpen,
      MSG_VIDEO_AD_EVENT_START: this.onMsgVideoAdEventStart,
      MSG_STATIS_STAGE_START: this.onMsgStaticStageStart,
      MSG_STATIS_STAGE_END: this.onMsgStaticStageEnd,
      MSG_STATIS_ITEM: this.onMsgStaticItem,
    });
  }

  onMsgWarpSceneCompleted({ viewName = '' }: { viewName?: string }): void {
    this.cutAndMerge(this.labelViewName, `${++this.openedViewCount}-${viewName}`);
    this.showCurrViewPointContent(viewName);
  }

  /**
   * Dialogs share the counter and log of scenes, so the numbers give the order in which both were
   * opened.
   */
  onMsgDialogOpen(dialog: { viewName: string }): void {
    this.onMsgWarpSceneCompleted(dialog);
  }

  onMsgVideoAdEventStart({ adEventId }: { adEventId?: string }): void {
    // Checked before the counter goes up, so a message without an id leaves no gap in the numbers.
    // An id that the table lacks is still counted, with an empty tag.
    if (!adEventId) return;
    const tag = mgrCfg.get_from_ad_event_db(adEventId)?.adTag ?? '';
    this.cutAndMerge(this.labelTriggerVideoAd, `${++this.triggeredVideoCount}-${tag}`);
  }

  onMsgStaticStageStart([, statisId]: StatisticsArray): void {
    this.cutAndMerge(this.labelTriggerPointTimeStart, `${++this.stageStartCount}-${statisId}`);
  }

  onMsgStaticStageEnd([, statisId]: StatisticsArray): void {
    this.cutAndMerge(this.labelTriggerPointTimeOver, `${++this.stageEndCount}-${statisId}`);
  }

  /**
   * Item 3, direction '0', amount 5 as the seventh change reads "7-3 -5 " and then the reason. A
   * direction other than the text '0' counts as a gain.
   */
  onMsgStaticItem([, itemId, direction, amount, eventId]: StatisticsArray): void {
    const reason = mgrCfg.get_from_item_change_point_event_db(eventId)?.desc ?? '';
    const change = `${itemId} ${direction === '0' ? '-' : '+'}${amount} ${reason}`;
    this.cutAndMerge(this.labelTriggerPointItem, `${++this.itemChangeCount}-${change}`);
  }

  /**
   * Replaces the text instead of adding to it. A kind without entries still shows its heading, and
   * a blank line parts the groups.
   */
  showCurrViewPointContent(viewName: string): void {
    const ads = ['video', 'int', 'banner'].map((kind) => [kind, ...adTagsOf(viewName, kind)]);
    const groups = [...ads, ['button', ...buttonEventsOf(viewName)]];
    const text = groups.map((lines) => lines.join('\n')).join('\n\n');
    this.labelCurrViewPoints.text = `当前界面打点\n${text}`;
  }

  /** Adds a line to a log, which keeps only its newest. */
  cutAndMerge(label: Label, line: string, limit = MOST_LINES): void {
    // Splitting an empty text would give one empty line, which would then take up a place in the
    // log. With eight lines present, a ninth pushes out the first.
    const lines = label.text ? label.text.split('\n') : [];
    label.text = [...lines, line].slice(-limit).join('\n');
  }
}

function adTagsOf(viewName: string, kind: string): string[] {
  const tags: string[] = [];
  // The kind must open the id, while the view name may stand anywhere in it: "video_vShop_1" is
  // listed under "video" for vShop.
  mgrCfg.forDb_from_ad_event_db((id, { adTag }) => {
    if (id.startsWith(`${kind}_`) && id.includes(viewName)) tags.push(adTag);
  });
  return tags;
}

function buttonEventsOf(viewName: string): string[] {
  const ids: string[] = [];
  mgrCfg.forDb_from_ui_button_click_point_event_db((_view, buttons) => {
    // flat() lets a table value be a single row or an array of rows.
    for (const row of Object.values(buttons).flat()) {
      // A row is listed for its own view and for its parent view, but once if both names are the
      // same.
      if ([row.viewName, row.parentViewName].includes(viewName)) ids.push(row.selfPointEventId);
    }
  });
  return ids;
}
