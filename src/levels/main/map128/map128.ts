import {
  all,
  backOut,
  call,
  delay,
  fadeOut,
  jumpBy,
  later,
  meanwhile,
  type Node,
  on,
  put,
  RigidBody,
  repeat,
  rotateTo,
  scaleTo,
  seq,
  tweenBy,
  tweenFloat,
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
  hit,
  hush,
  onTapOrPull,
  say,
  sound,
  splash,
  startOver,
  vanish,
  wobble,
} from '@/level/kit';
import { shipwreck } from './Finish';
import { DECK, DRUM_X, DUCK_X, FAR_BANK, RIVER } from './layout';

const SOUND = { dragon: 126, off: 125, drum: 107, duck: 183 };
/** px/s */
const BOAT_SPEED = 500;
/** Pixels that the boat has gone when nobody can catch it any more. */
const SAILED = 700;
/** x at which he thinks of the end, early enough to have closed his mouth when he jumps. */
const UNDER_WAY = 600;
/** From the middle of the boat to its prow. */
const PROW = 200;
/** Pixels before the drum from which on nobody aboard may talk over it. */
const SILENCE = 150;
/** Pixels that the boat goes while a jump is still an answer to the duck. */
const FOOLED = 500;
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
  nodeDuck = bind();
  nodeQuack = bind();
  nodeDrum = bind();
  nodeBoom = bind();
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
  /** He jumped back ashore before the boat set off. */
  private _bChangedHisMind = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    onTapOrPull(this.nodeAnchor, () => this._dropAnchor());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** 这船没有刹车！ */
  private _dropAnchor(): void {
    const { nodeAnchor: anchor, nodeRole: hero } = this;
    anchor.moveInto(this.nodeDragon.parent!);
    cutScene(
      this,
      on(anchor, all(jumpBy(0.6, -60, -150, 120), rotateTo(0.6, 200))),
      call(() => splash(anchor)),
      vanish(anchor),
      later(
        () =>
          !this._isNear(DRUM_X, SILENCE) && say(hero, '锚是扔下去了……\n绳子没系！', { hold: 1.2 }),
      ),
    );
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
    const { nodeBoad: boat, nodeFollow: follow } = this;
    cutScene(
      this,
      on(this.getCameraNode(), tweenTo(0.7, { x: boat.node.x }).ease(backOut)),
      sound(SOUND.off),
      call(() => this._setOff()),
      appear(follow.node),
      // The view glides over from the boat to him.
      tweenFloat(0.5, 1, 0, (share) => (follow.offset = share * (boat.node.x - this.nodeRole.x))),
      shipwreck(this),
    );
  }

  private _setOff(): void {
    const { nodeRole: hero, nodeBoad: boat } = this;
    const { jumpCount, velocity } = this._role;
    boat.linearVelocity = { x: BOAT_SPEED, y: 0 };
    this._bChangedHisMind = jumpCount > 0 && velocity.x < 0;
    const isAshore = () => hero.x < RIVER.from && this._role.jumpCount === 0;
    cutScene(
      this,
      until(() => boat.node.x > RIVER.from + SAILED && isAshore()),
      say(hero, startOver('船自己跑了……\n重来吧')),
    );
    cutScene(
      this,
      delay(1),
      later(() => !this._show?.isPlaying && this._heckle()),
    );
    this._watchBuoys();
    if (!this.context.bFail) return;
    cutScene(
      this,
      until(() => hero.x > UNDER_WAY),
      say(hero, '上次鼓一响，\n船就撞了……', { hold: 1.2 }),
    );
  }

  private _isNear(x: number, before = 0): boolean {
    return this.nodeBoad.node.x > x - PROW - before;
  }

  private _watchBuoys(): void {
    const { nodeRole: hero, nodeFigurehead: figurehead } = this;
    cutScene(
      this,
      until(() => this._isNear(DUCK_X)),
      ...this._ram(this.nodeDuck, this.nodeQuack, SOUND.duck),
    );
    cutScene(
      this,
      until(() => this._isNear(DUCK_X) && this._role.jumpCount > 0),
      later(
        () =>
          !this._isNear(DUCK_X + FOOLED) && say(hero, '那是鸭子！', { hold: 0.7, toThe: 'right' }),
      ),
    );
    cutScene(
      this,
      until(() => this._isNear(DRUM_X, SILENCE)),
      hush(hero),
      hush(figurehead),
      until(() => this._isNear(DRUM_X)),
      ...this._ram(this.nodeDrum, this.nodeBoom, SOUND.drum),
    );
  }

  private _ram(buoy: Node, noise: Node, soundId: number) {
    return [
      hit(buoy, { sound: soundId }),
      appear(noise),
      meanwhile(on(noise, put({ scale: 0.3 }), scaleTo(0.15, 1.2), delay(0.5), fadeOut(0.3))),
      on(buoy, all(jumpBy(0.9, 150, -140, 190), rotateTo(0.9, -400))),
      call(() => splash(buoy)),
      vanish(buoy),
    ];
  }

  /** Who has heard the dragon out gets it on his heels all the same. */
  private _heckle() {
    const { nodeDragon: dragon } = this;
    return [
      sound(SOUND.dragon),
      on(dragon, tweenBy(0.5, { y: RISE })),
      meanwhile(on(this.nodeDragonJaw, repeat(25, seq(rotateTo(0.13, 18), rotateTo(0.13, 0))))),
      say(this.nodeDragonVoice, ['我还没说完呢！', '喂！你刹车啊！', '刹——车——！'], {
        hold: 0.5,
        at: { x: 0, y: 0 },
      }),
    ];
  }

  /** The deck carries him. In a jump from it he keeps its speed, whichever pad is pressed, until he lands. */
  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const { nodeRole: hero, nodeBoad: boat } = this;
    const { velocity, jumpCount } = this._role;
    const bWasLeaping = this._bLeaping;
    if (!jumpCount) this._bChangedHisMind = false;
    const bOverDeck =
      boat.linearVelocity.x > 0 &&
      !this._bChangedHisMind &&
      hero.x > RIVER.from &&
      Math.abs(hero.x - boat.node.x) < DECK.length / 2 + hero.width / 2;
    const bBelowBank = hero.x > RIVER.to - hero.width / 2 && hero.y < FAR_BANK;
    this._bLeaping = jumpCount > 0 && (bOverDeck || bWasLeaping) && !bBelowBank && hero.y > RIVER.y;
    if (this._bLeaping) this._role.velocity = { x: boat.linearVelocity.x, y: velocity.y };
    else if (bWasLeaping) this._role.setHorizontalZero();
  }
}
