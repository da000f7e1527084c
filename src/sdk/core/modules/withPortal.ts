import { type H5api, h5api } from '@/portal/h5api';
import { attempt } from '../services/QVLog';

const NOT_READY = '尚未初始化';

/** Calls the portal, which is foreign code: it may not be there yet, and it may throw. */
export function withPortal(call: (portal: H5api) => void, fail: (msg: string) => void): void {
  const portal = h5api();
  if (!portal || !attempt('h5api has exception!', () => call(portal))) fail(NOT_READY);
}
