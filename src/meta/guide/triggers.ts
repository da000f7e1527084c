/** What a view reports to the tutorial: its id and whatever else may matter. */
export interface GuidePoint {
  id: string;
  [field: string]: unknown;
}

/** A point's id, and fields that the point must have. */
export type Trigger = [pointId: string, conditions?: Record<string, unknown> | null];

const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** Whether any of the triggers fits. Tables and views may write a number as text. */
export function matches(triggers: readonly unknown[] | null | undefined, point: GuidePoint) {
  return ((triggers ?? []) as Trigger[]).some(([pointId, conditions]) => {
    const wanted = Object.entries(conditions ?? {}).filter(([, value]) => !isEmpty(value));
    return pointId === point.id && wanted.every(([key, value]) => alike(point[key], value));
  });
}

const alike = (value: unknown, wanted: unknown) =>
  typeof wanted === 'object'
    ? JSON.stringify(value) === JSON.stringify(wanted)
    : String(value) === String(wanted);
