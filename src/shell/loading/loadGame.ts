import { assets, getHost } from '@/engine';
import { Manager } from '@/framework';
import { askToRetry } from '../director/retryPanel';
import { mgrCfg } from '../tables/mgrCfg';

/** Reads the tables and the record, and wakes all managers. From then on any view can be shown. */
export function loadGame(done: () => void): void {
  const tables = mgrCfg.getLoadUrls().map((path) => ({ path, kind: 'json' as const }));
  const views = { path: 'views', kind: 'code' as const };
  assets.loadAll([...tables, views], null, (error) => {
    if (error) {
      askToRetry({ since: getHost().clock.now(), onRetry: () => loadGame(done) });
      return;
    }
    mgrCfg.processDb();
    Manager.loadAllManagers();
    done();
  });
}
