import type { NetworkAdapterBase } from './NetworkAdapterBase';
import { NetworkTask } from './NetworkTask';

type TaskCallback = ((task: NetworkTask) => void) | null;

/** Sends requests one after another. One that fails stays in the list until somebody retries it or drops all. */
export class NetworkManager {
  private _tasks: NetworkTask[] = [];
  private _waiting: NetworkTask[] = [];
  private _running: NetworkTask | null = null;

  constructor(private readonly _adapter: NetworkAdapterBase) {}

  addTask(
    requestData: Record<string, unknown>,
    onReceive?: TaskCallback,
    onFaild?: TaskCallback,
    onRequest?: TaskCallback,
    bBackground = false,
  ): NetworkTask {
    const task = new NetworkTask()
      .setRequestData(requestData)
      .setOnReceiveCallback(onReceive)
      .setOnFaildCallback(onFaild)
      .setOnRequestCallback(onRequest)
      .setBackgroundEnabled(bBackground);
    this._tasks.push(task);
    this._waiting.push(task);
    this._sendNext();
    return task;
  }

  /** Those without an answer; the one whose answer is being told is still among them. */
  getTasks(): readonly NetworkTask[] {
    return this._tasks;
  }

  /** Sends a task again that has failed; one that was dropped meanwhile stays dropped. */
  retryTask(task: NetworkTask): void {
    if (!this._tasks.includes(task) || this._waiting.includes(task) || task === this._running) {
      return;
    }
    task.retryCount++;
    this._waiting.push(task);
    this._sendNext();
  }

  stopAllTasks(): void {
    this._tasks = [];
    this._waiting = [];
    this._running = null;
    this._adapter.disconnect();
  }

  private _sendNext(): void {
    if (this._running) return;
    const task = this._waiting.shift();
    if (!task) return;
    this._running = task;
    this._adapter
      .setReceiveCallback((answer) => this._end(task, () => this._succeed(task, answer)))
      .setFaildCallback((message) => {
        this._end(task, () => task.setFaildMsg(message).triggerFaildCallback());
      });
    task.triggerRequestCallback();
    if (this._running === task) this._adapter.send(task.requestData);
  }

  /** The next task starts whatever those who hear of this one do. */
  private _end(task: NetworkTask, tell: () => void): void {
    if (task !== this._running) return;
    this._running = null;
    try {
      tell();
    } finally {
      this._sendNext();
    }
  }

  private _succeed(task: NetworkTask, answer: unknown): void {
    try {
      task.setResponseData(answer).triggerResponseCallback();
    } finally {
      this._tasks = this._tasks.filter((other) => other !== task);
    }
  }
}
