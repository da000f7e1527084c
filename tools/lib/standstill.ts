import type { ChildProcess } from 'node:child_process';
import { subscribe } from 'node:diagnostics_channel';
import type { Reporter, Vitest } from 'vitest/node';

/** Milliseconds in which not one test has ended. */
const PATIENCE = 600_000;

/** Ends a run of the tests that stands still, and tells where. A slow one may take as long as it needs. */
export class Standstill implements Reporter {
  private _vitest!: Vitest;
  private _alarm?: NodeJS.Timeout;
  private readonly _children: ChildProcess[] = [];

  onInit(vitest: Vitest): void {
    this._vitest = vitest;
    subscribe('child_process', (message) =>
      this._children.push((message as { process: ChildProcess }).process),
    );
  }

  onTestRunStart(): void {
    this._alarm = setTimeout(() => this._giveUp(), PATIENCE);
  }

  onTestCaseResult(): void {
    this._alarm?.refresh();
  }

  onTestRunEnd(): void {
    clearTimeout(this._alarm);
  }

  private _giveUp(): void {
    console.error(`\nNo test has ended for ${PATIENCE / 60_000} minutes. These have begun:`);
    for (const module of this._vitest.state.getTestModules()) {
      if (!['queued', 'pending'].includes(module.state())) continue;
      const [test] = module.children.allTests('pending');
      console.error(`  ${module.relativeModuleId}  ${test?.fullName ?? ''}`);
    }
    // Whoever is caught in a loop hears nothing, and would outlive the run.
    for (const child of this._children) child.kill('SIGKILL');
    process.exit(1);
  }
}
