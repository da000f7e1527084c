import {
  assets,
  call,
  delay,
  destroySelf,
  fadeIn,
  fadeOut,
  getHost,
  Node,
  Sprite,
  seq,
} from '@/engine';
import { LayerColor } from '@/framework';
import { screen } from '../frame/screen';

/** Seconds for one logo: it appears, stands and goes. */
const FADE = 0.6;
const STANDS = 1.8;

/** Shows logos one after the other on black. One that has yet to load is left out. */
export function playLogos(parent: Node, paths: readonly string[], done: () => void): void {
  const loaded = paths.filter((path) => assets.peek(path, 'picture'));
  for (const path of paths) {
    if (!loaded.includes(path)) {
      getHost().log('warn', `playLogo logoTexture not found! fileName=[${path}]`);
    }
  }
  if (!loaded.length) {
    done();
    return;
  }
  const cover = parent.addChild(new LayerColor({ r: 0, g: 0, b: 0 }));
  cover.setContentSize(screen.fullWidth, screen.fullHeight);
  const turn = 2 * FADE + STANDS;
  for (const [i, path] of loaded.entries()) {
    const logo = cover.addChild(new Node('logo'));
    logo.addComponent(Sprite, { path });
    logo.opacity = 0;
    logo.runAction(seq(delay(i * turn), fadeIn(FADE), delay(STANDS), fadeOut(FADE)));
  }
  cover.runAction(seq(delay(loaded.length * turn), call(done), destroySelf()));
}
