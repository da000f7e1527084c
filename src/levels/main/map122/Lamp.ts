import { call, delay, moveBy, type Node, on } from '@/engine';
import { cutScene, sound, vanish, wobble } from '@/level/kit';
import type { Dark } from '@/level/kit/dark';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { flick: 190, shatter: 242 };
/** The bulb's pictures, by their order. */
const LOOK = { whole: 0, broken: 1, loose: 2 };

interface Parts {
  nodeBulb: Node;
  nodeSwitchSprite: Node;
  nodeLighting: Node;
  nodeBlack: Dark;
}

/** The ceiling lamp and its switch. The room is lit while that is on and something shines in the socket. */
export class Lamp {
  _bSwitchOpen = true;
  _bDulbEnable = true;
  /** Taps that the bulb can still take. */
  _nTouchCount = 3;

  constructor(private readonly _parts: Parts) {
    this._refresh();
  }

  flick(): void {
    mgrSound.play(SOUND.flick);
    this._bSwitchOpen = !this._bSwitchOpen;
    this._refresh();
  }

  /** @param gone runs when the last tap has left the socket empty */
  tapBulb(gone: () => void): void {
    const { nodeBulb: bulb } = this._parts;
    if (this._nTouchCount === 0) return;
    if (--this._nTouchCount > 0) {
      this._showBulb(LOOK.loose);
      wobble(bulb);
      return;
    }
    this._bDulbEnable = false;
    cutScene(
      bulb.parent!,
      on(bulb, moveBy(0.3, 0, -30)),
      delay(0.1),
      sound(SOUND.shatter),
      call(() => this._showBulb(LOOK.broken)),
      call(() => this._refresh()),
      delay(0.5),
      vanish(bulb),
      call(gone),
    );
  }

  /** Somebody else does the bulb's work. */
  refill(): void {
    this._bDulbEnable = true;
    this._refresh();
  }

  private _showBulb(look: number): void {
    for (const [i, picture] of this._parts.nodeBulb.children.entries()) picture.active = i === look;
  }

  private _refresh(): void {
    const { nodeSwitchSprite, nodeLighting, nodeBlack } = this._parts;
    nodeSwitchSprite.scaleY = this._bSwitchOpen ? -1 : 1;
    nodeLighting.active = this._bSwitchOpen && this._bDulbEnable;
    if (nodeLighting.active) nodeBlack.lift();
    else nodeBlack.fall();
  }
}
