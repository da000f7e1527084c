/**
 * Carries one request through its life in the manager's queue. The chained setters fill it; the
 * manager then triggers the request callback, hands `requestData` to its adapter, and stores the
 * answer or the failure message before it triggers the matching callback. Callbacks get the task
 * itself and read the result from it, so that order matters.
 */
type TaskCallback = (task: NetworkTask) => void;

/** One request with its answer, and who wants to know. */
export class NetworkTask {
  /** The command's name under `cmd`, and its fields. */
  requestData: Record<string, unknown> = {};
  responseData: unknown = null;
  /**
   * A later success doesn't empty it.
   */
  faildMsg = '';
  /**
   * 0 for the first sending; the manager adds one for each retry it accepts.
   */
  retryCount = 0;
  /** Nobody is shown that it runs. */
  bBackgroundEnabled = false;
  fOnRequest: TaskCallback | null = null;
  fOnReceive: TaskCallback | null = null;
  fOnFaild: TaskCallback | null = null;

  setBackgroundEnabled(enabled: boolean): this {
    this.bBackgroundEnabled = enabled;
    return this;
  }
  setRequestData(data: Record<string, unknown>): this {
    this.requestData = data;
    return this;
  }
  setResponseData(data: unknown): this {
    this.responseData = data;
    return this;
  }
  setFaildMsg(message: string): this {
    this.faildMsg = message;
    return this;
  }
  setOnRequestCallback(callback?: TaskCallback | null): this {
    this.fOnRequest = callback ?? null;
    return this;
  }
  setOnReceiveCallback(callback?: TaskCallback | null): this {
    this.fOnReceive = callback ?? null;
    return this;
  }
  setOnFaildCallback(callback?: TaskCallback | null): this {
    this.fOnFaild = callback ?? null;
    return this;
  }

  isBackgroundEnabled(): boolean {
    return this.bBackgroundEnabled;
  }
  getRequestData(): Record<string, unknown> {
    return this.requestData;
  }
  getResponseData(): unknown {
    return this.responseData;
  }
  getFaildMsg(): string {
    return this.faildMsg;
  }

  /**
   * Runs before the sending, also on a retry. If it stops the manager's tasks, nothing is sent.
   */
  triggerRequestCallback(): void {
    this.fOnRequest?.(this);
  }
  triggerResponseCallback(): void {
    this.fOnReceive?.(this);
  }
  triggerFaildCallback(): void {
    this.fOnFaild?.(this);
  }
}
