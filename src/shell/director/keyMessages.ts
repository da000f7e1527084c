import { app, input, KeyEvent, type KeyInput } from '@/engine';
import { MsgHandler } from '@/framework';

declare module '@/framework' {
  interface Messages {
    /** A key with the modifiers held: "left", "space", "ctrl_q", "shift_left". Comes again while the key is held. */
    MSG_ON_KEY_DOWN: string;
    MSG_ON_KEY_UP: string;
  }
}

const MODIFIERS = ['ctrl', 'alt', 'shift'];

/** Tells everybody which keys the player presses and lets go. */
export function announceKeys(): void {
  const bus = new MsgHandler();
  const announce = (message: 'MSG_ON_KEY_DOWN' | 'MSG_ON_KEY_UP') => (event: KeyInput) => {
    if (event.key && !MODIFIERS.includes(event.key)) bus.sendMsg(message, describeKey(event.key));
  };
  app.events.on(KeyEvent.down, announce('MSG_ON_KEY_DOWN'));
  app.events.on(KeyEvent.up, announce('MSG_ON_KEY_UP'));
}

function describeKey(key: string): string {
  const held = MODIFIERS.filter((modifier) => input.isKeyDown(modifier));
  return [...held, key].join('_');
}
