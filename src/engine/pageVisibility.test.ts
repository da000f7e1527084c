/*
 * Runs `watchVisibility` on a fake window and document and checks that its callback hears changes
 * only, not repeated reports. `watched` sets the fields before the watch starts, because the
 * `hidden` property is looked up once, at that moment.
 */
import { expect, test } from 'vitest';
import { watchVisibility } from './pageVisibility';

function watched(documentFields: object, pageFields: object = {}) {
  const document = Object.assign(new EventTarget(), documentFields);
  const page = Object.assign(
    new EventTarget(),
    { document, navigator: { userAgent: '' } },
    pageFields,
  );
  const told: boolean[] = [];
  watchVisibility(page as unknown as Window, (bHidden) => told.push(bHidden));
  const send = (target: EventTarget, ...types: string[]) => {
    for (const type of types) target.dispatchEvent(new Event(type));
  };
  return { page, document, told, send };
}

test.each([
  ['hidden', 'visibilitychange'],
  ['webkitHidden', 'webkitvisibilitychange'],
])('a page with %s tells each change once, and a lost focus is none', (property, change) => {
  const { page, document, told, send } = watched({ [property]: false });
  // Neither event tells anything: the page already counts as shown, and blur is not listened to
  // when the document has a hidden property.
  send(page, 'pageshow', 'blur');
  Reflect.set(document, property, true);
  send(document, change);
  send(page, 'pagehide');
  Reflect.set(document, property, false);
  send(document, change);
  send(page, 'pageshow');
  expect(told).toEqual([true, false]);
});

test('a page that knows nothing of hiding goes by the focus', () => {
  const { page, told, send } = watched({});
  // The first focus and the second blur repeat the known state and are dropped.
  send(page, 'focus', 'blur', 'blur', 'focus');
  expect(told).toEqual([true, false]);
});

test('an app that runs the game tells by its own hooks; a global without them is passed over', () => {
  const hooks: Record<string, () => void> = {};
  const app = {
    onShow: (callback: () => void) => (hooks.show = callback),
    onHide: (callback: () => void) => (hooks.hide = callback),
  };
  // `wx` has no hooks, so the loop must go on to `tt` instead of stopping there.
  const { told } = watched({ hidden: false }, { wx: {}, tt: app });
  hooks.hide();
  hooks.show();
  expect(told).toEqual([true, false]);
});
