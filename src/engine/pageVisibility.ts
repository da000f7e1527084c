/** Older browsers bear a prefix on the property and on its event. */
const PREFIXES = ['', 'moz', 'ms', 'webkit'];
/** The globals of apps that run small games, and tell by hooks of their own when they hide one. */
const MINI_GAME_HOSTS = ['wx', 'qq', 'tt', 'qg'];

interface MiniGameHost {
  onShow?(callback: () => void): void;
  onHide?(callback: () => void): void;
}

/** Tells when the player leaves the page, also one that opens behind others, and when he comes back: each change once, in however many ways it is reported. */
export function watchVisibility(page: Window, onChange: (bHidden: boolean) => void): void {
  const { document } = page;
  const property = PREFIXES.map((prefix) => (prefix ? `${prefix}Hidden` : 'hidden')).find(
    (name) => name in document,
  );
  const isHidden = () => !!property && !!Reflect.get(document, property);

  let bHidden = false;
  const tell = (bNow: boolean) => {
    if (bNow === bHidden) return;
    bHidden = bNow;
    onChange(bNow);
  };
  const hide = () => tell(true);
  const show = () => tell(false);

  const changes = PREFIXES.map((prefix) => `${prefix}visibilitychange`);
  for (const type of [...changes, 'qbrowserVisibilityChange']) {
    document.addEventListener(type, (event) => tell(isHidden() || !!Reflect.get(event, 'hidden')));
  }
  page.addEventListener('pagehide', hide);
  page.addEventListener('pageshow', () => tell(isHidden()));

  if (!property) page.addEventListener('blur', hide);
  if (!property || page.navigator.userAgent.includes('MicroMessenger')) {
    page.addEventListener('focus', show);
  }

  for (const name of MINI_GAME_HOSTS) {
    const host: MiniGameHost | undefined = Reflect.get(page, name);
    if (typeof host?.onShow !== 'function' || typeof host.onHide !== 'function') continue;
    host.onShow(show);
    host.onHide(hide);
  }
  tell(isHidden());
}
