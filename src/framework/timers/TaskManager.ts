export type Task = (done: () => void) => void;
export type ProgressCallback = (curProgress: number, totalProgress: number) => void;

/** Runs batches of tasks one after another, the tasks of a batch together. Used once. */
export class TaskManager {
  readonly taskList: Task[][] = [];
  curProgress = 0;
  totalProgress = 0;
  executeFinishCallback?: () => void;

  constructor(readonly progressUpdateCallback?: ProgressCallback) {}

  push(tasks: readonly Task[] | null | undefined): void {
    if (!tasks?.length) return;
    this.totalProgress += tasks.length;
    this.taskList.push([...tasks]);
  }

  start(finishCallback?: () => void): void {
    this.executeFinishCallback = finishCallback;
    this._nextBatch();
  }

  private _nextBatch(): void {
    const batch = this.taskList.shift();
    if (!batch) {
      this.executeFinishCallback?.();
      return;
    }
    let open = batch.length;
    for (const task of batch) {
      let finished = false;
      task(() => {
        // A task that reports twice must not push the batch past its end.
        if (finished) return;
        finished = true;
        this.curProgress++;
        this.progressUpdateCallback?.(this.curProgress, this.totalProgress);
        if (--open === 0) this._nextBatch();
      });
    }
  }
}
