import { Manager, Timer, Tools } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { AchievementState, sAchievement } from './sAchievement';

declare module '@/framework' {
  interface Messages {
    MSG_ACHIEVEMENT_STATE_CHANGED: { achievementId: number; state: AchievementState };
  }
}

interface AchievementRecord {
  achievementDatas: Record<string, { state: AchievementState }>;
}

/** Messages after which some target may have been reached. */
const CMDS = [
  'MSG_ACHIEVEMENT_STATE_CHANGED',
  'MSG_ITEM_AMOUNT_CHANGED',
  'MSG_STAGE_RATING_CHAGNED',
  'MSG_PET_LEVEL_CHANGED',
  'MSG_PET_ADVENTURE_CHANGED',
  'MSG_PET_COMBINE_LOG_CHANGED',
  'MSG_PVE_COUNT_CHANGED',
  'MSG_BAKERY_STORE_UPGRADE',
  'MSG_ARENA_LEVEL_CHANGE',
  'MSG_CAKE_STAGE_RATING_CHAGNED',
];

/** The category that the task list shows. */
const TASKS = 1;

/** Knows how far the player has come with every achievement. */
export class mgrAchievement extends Manager {
  static achievements: Record<string, sAchievement> = {};
  /** What has happened since the last look. */
  static readonly cmdQueue = new Set<string>();

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    const queued = CMDS.map((cmd) => [cmd, () => void mgrAchievement.cmdQueue.add(cmd)]);
    this.registerListeners(Object.fromEntries(queued));
    Timer.callLoop(1, () => mgrAchievement.tryRefreshAchievement(), true);
  }

  static override loadRecord(): void {
    const { achievementDatas = {} } =
      mgrRecord.getData<Partial<AchievementRecord>>('achievement') ?? {};
    const all: Record<string, sAchievement> = {};
    mgrAchievement.achievements = all;
    mgrCfg.forDb_from_achievement_db((id, template) => {
      const achievement = new sAchievement(Number(id), template, all);
      achievement.setState(achievementDatas[id]?.state ?? AchievementState.unlocked);
      all[id] = achievement;
    });
    mgrAchievement.refreshAchievement(null, true);
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { achievement: { achievementDatas: { '*': { state: 0 } } } };
  }

  static override saveRecord(): void {
    const states = Object.values(mgrAchievement.achievements).map(({ id, state }) => [
      id,
      { state },
    ]);
    const record: AchievementRecord = { achievementDatas: Object.fromEntries(states) };
    mgrRecord.setData('achievement', record);
  }

  /** @param cmd the message that may have brought some forward; null to look at all */
  static refreshAchievement(cmd: string | null, quiet = false): void {
    const all = Object.values(mgrAchievement.achievements);
    const changed = all.filter((achievement) => achievement.refreshState(cmd));
    if (!changed.length) return;
    for (const { id: achievementId, state } of quiet ? [] : changed) {
      this.sendMsg('MSG_ACHIEVEMENT_STATE_CHANGED', { achievementId, state });
    }
    mgrAchievement.saveRecord();
  }

  static tryRefreshAchievement(): void {
    const cmds = [...mgrAchievement.cmdQueue];
    mgrAchievement.cmdQueue.clear();
    for (const cmd of cmds) mgrAchievement.refreshAchievement(cmd);
  }

  static getAchievement(id: number): sAchievement | undefined {
    return mgrAchievement.achievements[id];
  }

  static getAchievementsByCategory(category: number): sAchievement[] {
    return Object.values(mgrAchievement.achievements).filter(
      ({ template }) => template.category === category,
    );
  }

  /** Of each sub-category the one that the player is at. */
  static getShowAchievementsByCategory(category: number): sAchievement[] {
    return groupsOf(category).map((group) => group.find(isOpen) ?? group.at(-1)!);
  }

  /** Where an achievement stands in its sub-category, counted from 1, and how many there are. */
  static getAchievementLevel(id: number): [position: number, size: number] {
    const category = mgrAchievement.getAchievement(id)?.template.category;
    const groups = category === undefined ? [] : groupsOf(category);
    const group = groups.find((members) => members.some((member) => member.id === id));
    return group ? [group.findIndex((member) => member.id === id) + 1, group.length] : [1, 1];
  }

  /** Those with a reward to take come first, those that are done come last. */
  static getTaskAchievements(): sAchievement[] {
    const { finished, unlocked, received } = AchievementState;
    const shown = mgrAchievement.getShowAchievementsByCategory(TASKS);
    return [finished, unlocked, received].flatMap((state) =>
      shown.filter((achievement) => achievement.state === state),
    );
  }

  static getBadageCount(): number {
    const tasks = mgrAchievement.getAchievementsByCategory(TASKS);
    return tasks.filter(({ state }) => state === AchievementState.finished).length;
  }
}

const isOpen = ({ state }: sAchievement) => state < AchievementState.received;

/** Achievements of a category by their sub-category, each group by rising id. */
function groupsOf(category: number): sAchievement[][] {
  const sorted = Tools.sortArrayByField(mgrAchievement.getAchievementsByCategory(category), 'id');
  const groups = new Map<number, sAchievement[]>();
  for (const achievement of sorted) {
    const { subCategory } = achievement.template;
    groups.set(subCategory, [...(groups.get(subCategory) ?? []), achievement]);
  }
  return [...groups.values()];
}
