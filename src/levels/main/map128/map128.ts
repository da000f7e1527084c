import {
  type Action,
  all,
  backOut,
  call,
  delay,
  fadeOut,
  forever,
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
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  CameraFollow,
  type CutScene,
  cutScene,
  hit,
  hush,
  isSpeaking,
  lockHero,
  onTapOrPull,
  say,
  sound,
  splash,
  startOver,
  TRIED,
  thinkBack,
  vanish,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { drumHimUp, shipwreck } from './Finish';
import { DECK, DRUM_X, DUCK_X, FAR_BANK, RIVER } from './layout';

const SOUND = { dragon: 126, off: 125, drum: 107, duck: 183 };
/** px/s */
const BOAT_SPEED = 500;
/** Pixels that the boat has gone when nobody can catch it any more. */
const SAILED = 700;
/** From the middle of the boat to its prow. */
const PROW = 200;
/** Pixels before the drum from which on nobody aboard may talk over it. */
const SILENCE = 150;
/** The drum's skin: its height, and pixels to either side within which it catches feet; and how it throws whoever lands on it. */
const SKIN = { y: -75, reach: 110, throws: { x: -40, y: 510 }, weight: 1.5 };
/** Pixels that the boat goes while a jump is still an answer to the duck. */
const FOOLED = 250;
/** Pixels by which the dragon rises. */
const RISE = 500;

/** What he thinks in the next attempt, and when it has ended the same way again. */
const LESSONS = {
  drum: ['鼓是用来听的，\n不是用来踩的……', '站在船上等，\n鼓响了再跳！'],
  early: ['鼓还没响，\n我就下船了……', '站在船上等，\n鼓响了再跳！'],
  late: ['上次鼓一响，\n船就撞了……', '鼓一响就跳，\n别等船撞！'],
};

/** His, when the boat goes on without him, and when he has run over its prow before it set off. */
const OVERBOARD = {
  sailing: '没刹车就算了，\n倒车也没有？！',
  resting: '船还没开，\n我先下水了……',
};
/** x of his feet from which he knocks at the door that he came out of. */
const BACK_AT_THE_DOOR = -425;

/** How he ended in the river, and how often in a row. */
interface Slip {
  how: keyof typeof LESSONS;
  times: number;
}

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
  /** He took the drum for a springboard. */
  private _bDrummed = false;
  /** He stood on the deck when the drum boomed. */
  private _bHeardDrum = false;
  private _bInRiver = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const slip = this._lastSlip;
    if (slip) thinkBack(this, LESSONS[slip.how][Math.min(slip.times, 2) - 1]);
    onTapOrPull(this.nodeAnchor, () => this._dropAnchor());
    cutScene(this, forever(this._knock()));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** The door behind him answers whoever walks back to it, as it answers a finger, but doesn't talk over his thoughts. */
  private _knock(): Action {
    const isBack = () => this.nodeRole.x < BACK_AT_THE_DOOR;
    return seq(
      until(() => isBack() && !isSpeaking(this.nodeRole)),
      call(() => this.find('doorFalse')!.emit(TRIED)),
      until(() => !isBack()),
    );
  }

  private get _lastSlip(): Slip | undefined {
    return sceneOf(this).context.kept as Slip | undefined;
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
          !this._isNear(DUCK_X + FOOLED) &&
          !this._bInRiver &&
          say(hero, '那是鸭子！', { hold: 0.7, toThe: 'right' }),
      ),
    );
    cutScene(
      this,
      until(() => this._isNear(DRUM_X, SILENCE)),
      hush(hero),
      hush(figurehead),
      until(() => this._isNear(DRUM_X)),
      call(() => void (this._bHeardDrum = this._isAboard && this._role.bOnFeet)),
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

  /** 鼓响，人飞！ So he does, but the boat goes on without him. */
  private _drum(): void {
    const { nodeRole: hero, nodeDrum: drum, _role: role } = this;
    this._bDrummed = true;
    role.weight = SKIN.weight;
    role.setSpeed(SKIN.throws);
    cutScene(
      this,
      lockHero(),
      hush(hero),
      hit(drum, { sound: SOUND.drum }),
      delay(0.35),
      say(hero, '真的飞了！\n……船呢？', { hold: 1.2, below: true }),
    );
  }

  private _isOnDrum(): boolean {
    const { nodeRole: hero, nodeBoad: boat } = this;
    const bBeforeBoat = boat.node.x < DRUM_X && !this._isAboard;
    const bLanding = this._role.velocity.y < 0 && hero.y < SKIN.y && hero.y > RIVER.y;
    return bBeforeBoat && bLanding && Math.abs(hero.x - DRUM_X) < SKIN.reach;
  }

  private _noteSlip(): void {
    this._bInRiver = true;
    const how = this._bDrummed ? 'drum' : this._bHeardDrum ? 'late' : 'early';
    const last = this._lastSlip;
    const times = last?.how === how ? last.times + 1 : 1;
    sceneOf(this).context.kept = { how, times } satisfies Slip;
    if (how !== 'early') return;
    const words = OVERBOARD[this.nodeBoad.linearVelocity.x > 0 ? 'sailing' : 'resting'];
    cutScene(this, hush(this.nodeDragonVoice), say(this.nodeRole, words));
  }

  /** On the deck, or above it. */
  private get _isAboard(): boolean {
    const { nodeRole: hero, nodeBoad: boat } = this;
    return Math.abs(hero.x - boat.node.x) < DECK.length / 2 + hero.width / 2;
  }

  override celebrateWin(): void {
    super.celebrateWin();
    cutScene(this, drumHimUp(this));
  }

  /** Door and drum. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 135, width: 760 };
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
    if (!this._bInRiver && hero.y < RIVER.y) this._noteSlip();
    if (!this._bDrummed && this._isOnDrum()) this._drum();
    if (this._bDrummed) return;
    const { velocity, jumpCount } = this._role;
    const bWasLeaping = this._bLeaping;
    if (!jumpCount) this._bChangedHisMind = false;
    const bOverDeck =
      boat.linearVelocity.x > 0 && !this._bChangedHisMind && hero.x > RIVER.from && this._isAboard;
    const bBelowBank = hero.x > RIVER.to - hero.width / 2 && hero.y < FAR_BANK;
    this._bLeaping = jumpCount > 0 && (bOverDeck || bWasLeaping) && !bBelowBank && hero.y > RIVER.y;
    if (this._bLeaping) this._role.velocity = { x: boat.linearVelocity.x, y: velocity.y };
    else if (bWasLeaping) this._role.setHorizontalZero();
  }
}
