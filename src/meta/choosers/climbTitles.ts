/** Names of the climbing levels. */
const TITLES = ['青青山坡', '雪山之巅', '沙漠孤峰', '火山口', '星际登顶'];

/** Null for a level without a name. */
export const climbTitleOf = (stageId: number): string | null => TITLES[stageId - 1] ?? null;
