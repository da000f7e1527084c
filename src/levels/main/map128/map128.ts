import {
  all,
  backOut,
  call,
  delay,
  on,
  RigidBody,
  repeat,
  rotateTo,
  seq,
  tweenBy,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  CameraFollow,
  type CutScene,
  cutScene,
  say,
  sound,
  splash,
  startOver,
  wobble,
} from '@/level/kit';
import { DECK, FAR_BANK, RIVER } from './layout';

const SOUND = { dragon: 126, off: 125 };
/** px/s */
const BOAT_SPEED = 500;
/** x of the boat at which nobody ashore can catch it any more. */
const SAILED = RIVER.from + 700;
/** Pixels by which the dragon rises. */
const RISE = 500;

/** 这船没有刹车！ The dragon only talks. What is dangerous is the far bank, at which the boat doesn't stop. */
export class map128 extends mapBase {
  nodeBoad = bind(RigidBody);
  nodeDragon = bind();
  nodeDragonJaw = bind();
  nodeDragonTail = bind();
  nodeDragonVoice = bind();
  nodeFigurehead = bind();
  nodeAnchor = bind();
  nodeStern = bind();
  nodeFan = bind();
  nodeBoatman = bind();
  nodeFollow = bind(CameraFollow);

  readonly onDragonSpeakText = [
    '你们好！',
    '此水是我开！',
    '此船需我开！',
    '要想从此过！',
    '留下小命来！',
  ];
  private _show: CutScene | null = null;
  private _bLeaping = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(touch?: TriggerPayload): void {
    if (touch?.selfCollider?.node === this.nodeDragonTail) this.onPlayDragon();
    else this.onBoating();
  }

  onPlayDragon(): void {
    if (this._show?.isPlaying) return;
    const { nodeDragon: dragon } = this;
    const { y } = this.convertToWorldSpaceAR({ x: 0, y: RIVER.y });
    const spray = () => call(() => splash(dragon, { at: { x: dragon.worldPosition.x, y } }));
    wobble(this.nodeDragonTail, null);
    this._show = cutScene(
      this,
      sound(SOUND.dragon),
      all(on(dragon, tweenBy(0.7, { y: RISE })), seq(delay(0.3), spray(), delay(0.7))),
      all(
        say(this.nodeDragonVoice, this.onDragonSpeakText, { hold: 0.7, at: { x: 0, y: 0 } }),
        on(this.nodeDragonJaw, repeat(25, seq(rotateTo(0.13, 18), rotateTo(0.13, 0)))),
      ),
      delay(0.5),
      on(dragon, tweenBy(0.5, { y: -RISE })),
      spray(),
    );
  }

  onBoating(): void {
    const { nodeRole: hero, nodeBoad: boat, nodeFollow: follow } = this;
    cutScene(
      this,
      on(this.getCameraNode(), tweenTo(0.7, { x: boat.node.x }).ease(backOut)),
      sound(SOUND.off),
      call(() => (boat.linearVelocity = { x: BOAT_SPEED, y: 0 })),
      appear(follow.node),
      until(() => boat.node.x > SAILED && hero.x < RIVER.from && !this._role.jumpCount),
      say(hero, startOver('船自己跑了……\n重来吧')),
    );
  }

  /**
   * The deck carries him. In a jump from it he keeps its speed, whichever pad is pressed, until he lands. Who is
   * jumping back ashore when it sets off gets there.
   */
  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const { nodeRole: hero, nodeBoad: boat } = this;
    const { velocity, jumpCount } = this._role;
    const speed = boat.linearVelocity.x;
    const bWasLeaping = this._bLeaping;
    const bAboard = Math.abs(hero.x - boat.node.x) < (DECK.length + hero.width) / 2;
    const bTakenAlong = speed > 0 && velocity.x >= 0 && hero.x > RIVER.from && bAboard;
    const bBelowBank = hero.x > RIVER.to - hero.width / 2 && hero.y < FAR_BANK;
    this._bLeaping =
      jumpCount > 0 && (bTakenAlong || bWasLeaping) && !bBelowBank && hero.y > RIVER.y;
    if (this._bLeaping) this._role.velocity = { x: speed, y: velocity.y };
    else if (bWasLeaping) this._role.setHorizontalZero();
  }
}
