import { Manager } from '@/framework';

/** Whether every member of a record holds what its owner expects there. */
export function hasKnownShapes(record: Record<string, unknown>): boolean {
  const shapes = Manager._managerInstances.map((manager) => manager.getRecordShapes());
  return [{ __age__: 0 }, ...shapes].every((shape) => fits(record, shape));
}

/** Anything may be missing, since its owner has a default for it. Of a plain value null means the same. */
function fits(value: unknown, sample: unknown): boolean {
  if (value === undefined) return true;
  if (Array.isArray(sample)) {
    return Array.isArray(value) && value.every((entry) => fits(entry, sample[0]));
  }
  if (!isTable(sample)) return value === null || typeof value === typeof sample;
  if (!isTable(value)) return false;
  return Object.entries(value).every(([key, member]) => {
    const expected = sample[key] ?? sample['*'];
    return expected === undefined || fits(member, expected);
  });
}

const isTable = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
