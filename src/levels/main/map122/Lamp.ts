import type { Node } from '@/engine';
import type { Dark } from '@/level/kit/dark';
import type { Fragile } from '@/level/kit/rooms';
import { mgrSound } from '@/shell/sound/mgrSound';

const FLICK_SOUND = 190;

interface Parts {
  nodeBulb: Fragile;
  nodeSwitchSprite: Node;
  nodeLighting: Node;
  nodeBlack: Dark;
}

/** The ceiling lamp and its switch. The room is lit while that is on and something shines in the socket. */
export class Lamp {
  _bSwitchOpen = true;
  _bDulbEnable = true;

  constructor(private readonly _parts: Parts) {
    this._refresh();
  }

  onTouchKaiGuan(): void {
    mgrSound.play(FLICK_SOUND);
    this._bSwitchOpen = !this._bSwitchOpen;
    this._refresh();
  }

  /** @param gone runs when the last tap has left the socket empty */
  onTouchBulb(gone: () => void): void {
    const { nodeBulb: bulb } = this._parts;
    if (bulb.isBroken) return;
    bulb.tap(() => this._refresh(), gone);
    this._bDulbEnable = !bulb.isBroken;
  }

  /** Somebody else does the bulb's work. */
  refill(): void {
    this._bDulbEnable = true;
    this._refresh();
  }

  private _refresh(): void {
    const { nodeSwitchSprite, nodeLighting, nodeBlack } = this._parts;
    nodeSwitchSprite.scaleY = this._bSwitchOpen ? -1 : 1;
    nodeLighting.active = this._bSwitchOpen && this._bDulbEnable;
    if (nodeLighting.active) nodeBlack.lift();
    else nodeBlack.fall();
  }
}
