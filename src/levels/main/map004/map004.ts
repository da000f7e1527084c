/*
 * Answers two messages at the door: map1 invites the hero in, map2 flings him back as long as he
 * isn't invited. Each handler picks one of the three faces and gives the bubble its words. An
 * invitation ends with the real exit taking the place of the door he knocked at.
 */
import { call, delay, fadeOut, hide, moveBy, type Node, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Speech } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const KICK_SOUND = 172;
/** px/s with which a guest who didn't knock flies out again. */
const FLING = { x: -430, y: 330 };
/** Seconds until the door has fallen asleep again. */
const GRUDGE = 2.5;

/** 要有礼貌哦~ The door throws out whoever barges in, and lets in who knocks three times. */
export class map004 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorKnock = bind();
  nodeFaceAsleep = bind();
  nodeFaceAwake = bind();
  nodeFaceCross = bind();
  nodeBubble = bind(Speech);

  /**
   * Set by the first map1 and not cleared again: from then on further knocks, barging in and a
   * late _fallAsleep do nothing.
   */
  private _bInvited = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgKnocked,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgBargedIn,
    });
  }

  onMsgBargedIn(): void {
    if (this._bInvited) return;
    this.controls.releaseAll();
    this._role.setSpeed(FLING);
    mgrSound.play(KICK_SOUND);
    this._show(this.nodeFaceCross);
    this.nodeBubble.say('没礼貌！');
    // 12 to the left and 12 back, so the door ends where it began.
    this.nodeDoorKnock.runAction(seq(moveBy(0.06, -12, 0), moveBy(0.2, 12, 0)));
    // Barging in again within GRUDGE restarts the countdown. Otherwise the earlier one would send
    // the door to sleep too soon.
    this.nodeFaceCross.stopAllActions();
    this.nodeFaceCross.runAction(
      seq(
        delay(GRUDGE),
        call(() => this._fallAsleep()),
      ),
    );
  }

  /**
   * Without the check, a countdown from before the invitation could hush the bubble that asks him
   * in.
   */
  private _fallAsleep(): void {
    if (this._bInvited) return;
    this._show(this.nodeFaceAsleep);
    this.nodeBubble.hush();
  }

  onMsgKnocked(): void {
    if (this._bInvited) return;
    this._bInvited = true;
    this._show(this.nodeFaceAwake);
    this.nodeBubble.say('请进~');
    // The exit is activated before the fade begins, so it already stands there while the other
    // door vanishes.
    this.nodeDoorKnock.runAction(
      seq(
        delay(0.8),
        call(() => this._open()),
        fadeOut(0.2),
        hide(),
      ),
    );
  }

  private _open(): void {
    this.nodeDoorEnd.active = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
  }

  private _show(face: Node): void {
    const { nodeFaceAsleep, nodeFaceAwake, nodeFaceCross } = this;
    for (const other of [nodeFaceAsleep, nodeFaceAwake, nodeFaceCross])
      other.active = other === face;
  }
}
