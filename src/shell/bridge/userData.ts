import { readJson } from '@/framework';

/** What was sent along with a command. It comes back as text, unless the SDK has read it already. */
export function readUserData(userData: unknown): Record<string, unknown> {
  const given = typeof userData === 'string' ? readJson(userData) : userData;
  return Object(given);
}
