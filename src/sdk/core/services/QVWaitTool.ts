import { QVTimer } from './QVTimer';

/** Seconds between two looks. */
const GLANCE = 1 / 60;

/** The names of what is still being waited for. */
export class QVWaitTool {
  private readonly conditionMap = new Set<string>();

  ok(): boolean {
    return this.conditionMap.size === 0;
  }

  getConditionMap(): string[] {
    return [...this.conditionMap];
  }

  addCondition(name: string): void {
    this.conditionMap.add(name);
  }

  removeCondition(name: string): void {
    this.conditionMap.delete(name);
  }
}

/** Goes on as soon as nothing is waited for, within the call if that is so now; after `seconds` in any case. */
export function waitUntil(waits: QVWaitTool, seconds: number, then: (bReady: boolean) => void) {
  if (waits.ok()) {
    then(true);
    return;
  }
  QVTimer.callLoop(GLANCE, (timer) => {
    // Ticks are counted as well, since the player may set his clock back.
    const waited = Math.max(timer.usedTime, timer.count * GLANCE);
    if (!waits.ok() && waited < seconds) return;
    timer.stop();
    then(waits.ok());
  });
}
