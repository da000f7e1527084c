import type { ViewContext } from '@/framework';
import type { GotItem } from '../above';
import { mgrDirector } from '../director/mgrDirector';

interface Queue {
  readonly items: GotItem[];
  /** The dialog that shows this queue's last item; when it has gone, for whatever reason, the next one comes. */
  dialog: { readonly isValid: boolean } | null;
}

/** The first one is for single items; groups take others, so that they show side by side. */
let queues: Queue[] = [];

export function forgetGotItems(): void {
  queues = [{ items: [], dialog: null }];
}

export function queueGotItem(item: GotItem, bFront = false): void {
  if (bFront) queues[0].items.unshift(item);
  else queues[0].items.push(item);
  showGotItems();
}

export function queueGotItems(items: readonly GotItem[]): void {
  let queue = queues.slice(1).find((queue) => !queue.items.length);
  if (!queue) queues.push((queue = { items: [], dialog: null }));
  queue.items.push(...items);
  showGotItems();
}

export function areAllGotItemsShown(): boolean {
  return queues.every((queue) => !queue.dialog?.isValid && !queue.items.length);
}

export function showGotItems(): void {
  for (const queue of queues) if (!queue.dialog?.isValid) showNext(queue);
}

function showNext(queue: Queue): void {
  const item = queue.items.shift();
  if (!item) return;
  const { itemId, amount, amountSteps } = item;
  const given = present(item.customerContext ?? {}) as ViewContext;
  queue.dialog = mgrDirector.openDialog('vGotItemDialog', {
    ...given,
    ...{ itemId, amount, amountSteps },
    fOnDialogClose() {
      queue.dialog = null;
      given.fOnDialogClose?.();
      showGotItems();
    },
  });
}

const present = (record: object) =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined && value !== null),
  );
