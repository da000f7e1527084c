import {
  app,
  call,
  delay,
  fadeTo,
  jumpBy,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  quadOut,
  screenToWorld,
  seq,
  TOUCH_MISSED,
  until,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  changeLook,
  cutScene,
  hush,
  isSpeaking,
  onTap,
  pose,
  puff,
  Remarks,
  remark,
  say,
  sound,
  TRIED,
  thinkBack,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { SLAB_HEIGHT } from '@/sets/mirage';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Lurker } from './Lurker';

const SWAP_SOUND = 170;
const SHRIEK_SOUND = 146;
const COIN_SOUND = 108;
/** What the bird says at every nightfall and every dawn, until it has had enough. */
const GREETINGS = ['晚安~', '早！', '晚安……', '早……', '到底几点了？！', '让不让鸟睡了？！'];
/** What the hero says when he first stands on what isn't seen, and when he does so again elsewhere. */
const ON_AIR = ['咦？我踩着空气？', '看不见，但是确实有！'];
/** The next stone stays in sight. */
const BEHIND_HIM = { at: { x: -46, y: 40 }, toThe: 'left' } as const;

/** What an unseen stone says to a finger that has found it, and how many pixels that may be off, but for its top. */
const TICKLED = ['嘿嘿，别挠！', '谁？谁摸我？', '嘘，我在隐身'];
const OFF = 16;
/** What he says on the bridge that neither day nor night has shown him. */
const ON_BRIDGE = '白天没有，晚上没有，\n但是确实有！';
/** Who walks on from the last stone runs into its edge: seconds until he notices, and what he says each time. */
const BUMP = 0.25;
const BUMPED = ['咚！\n撞到……空气？', '明明没东西，\n就是过不去！', '撞到的是边，\n那上面呢？'];
/** What he thinks at the start who came as far as the last gap, and then who did so again. */
const PUZZLED = ['白天晚上都没路……\n鸟倒坐得挺稳', '鸟没扇翅膀，\n它坐在哪儿呢？'];
/** What he thinks who has fallen before that: by day alone, though he has seen the night, or from its stone. */
const FALLEN = {
  byDay: ['这么宽，\n谁跳得过去？', '白天没路……\n晚上会不会有？'],
  afterNight: ['石头没跑，\n是我没记住', '就在脚边，\n不用蹦~'],
  fromStone: ['第二块石头，\n也不肯挪近点', '先走到石头边上，\n再蹦！'],
};
/** From which x on he has the last gap before him. */
const LAST_GAP = 80;
/** Pixels from the looking glass within which he sees himself, or would. */
const MIRRORED = 130;
/** Its words leave the box in sight. */
const BESIDE = { at: { x: 34, y: 84 }, toThe: 'right' } as const;
const INVITATION = '出门前，\n不照照镜子？';
/** The bird's, so many seconds later, and to who comes past as he is. */
const WARNING = { after: 1.2, line: '别照！\n那镜子闹鬼！' };
const RELIEF = '没照镜子吧？\n我最怕鬼了！';
/** The last step is too high to walk up: from which x on he stands before it, and seconds until he says so. */
const STEP = { x: 360, below: -10, patience: 0.6, again: 3 };
const TOO_HIGH = ['门槛真高，\n光走上不去！', '得蹦一下！'];
const LOST = ['咦？我人呢？', '又没了！'];
/** Pixels from the middle of the glass at which he can't but look into it. */
const FACE_TO_FACE = 26;
/** Others don't see him at all then; the player has to steer him. */
const GHOST = 100;
/** Pixels from the bird at which he can't hold it in any longer, by which it flees, and what it shrieks. */
const BOO = 75;
const FLIGHT = { x: 72, y: 42 };
/** Of a tenth of a second, up there. */
const SHIVERS = 22;
const FRIGHTS = ['鬼呀——！！', '毛都吓掉了！'];
/** In front of the exit, where it waits for him unseen after the win; and how high he jumps. */
const AMBUSH = { x: 362, y: -26, after: 0.9, jump: 44 };
/** Its words stay on the card, and clear of the bubble that tells of the tip. */
const FROM_BEAK = { at: { x: 0, y: 46 }, toThe: 'left' } as const;
/** His words keep clear of the puff above him, on the side of the block on which he is. */
const OFF_PUFF = {
  left: { at: { x: -62, y: 30 }, toThe: 'left' },
  right: { at: { x: 62, y: 30 }, toThe: 'right' },
} as const;

/** The block's, to who has bumped it by night, and to a finger: before that, and after. */
const PRIZE = ['隐形金币一枚，\n拿好！', '又来一枚！\n发财啦！', '没啦！\n哦，你也看不见'];
const CLOSED = '里面有宝贝！\n拿头敲敲看';
const EMPTY = '空的？\n是你看不见！';
/** Its words hang on the side where he isn't. */
const OFF_BLOCK = {
  left: { at: { x: -36, y: 22 }, toThe: 'left' },
  right: { at: { x: 36, y: 22 }, toThe: 'right' },
} as const;

/** What an attempt leaves to the next one. */
interface Kept {
  /** The bridge was found, and stays in sight. */
  bBridge?: boolean;
  /** Attempts that came to the last gap without it. */
  gaps?: number;
  /** Those that didn't, by what he had seen and where he had stood. */
  byDay?: number;
  afterNight?: number;
  fromStone?: number;
  bNight?: boolean;
  /** He has stood on the stone of the night since his last fall. */
  bStone?: boolean;
}

/** 虽然看不见，但是确实有 Day and night have half of the way each, and the box shows one or the other. The bridge it never shows. */
export class map518 extends mapBase {
  nodeBird = bind();
  nodeBox = bind();
  nodeGlass = bind();
  nodeWorld1 = bind();
  nodeWorld2 = bind();

  private _swaps = 0;
  private _onAir: Node[] = [];
  private _tickles = 0;
  private _glances = 0;
  private _frights = 0;
  /** The bird has seen him come past. */
  private _bMet = false;
  private _atStep = 0;
  private _steps = 0;
  private _bUnseen = false;
  private _bridge: Node = null!;
  private _nightStone: Node = null!;
  private _lurkers: Lurker[] = [];
  private _bAtGap = false;
  private readonly _bumps = new Remarks(BUMPED);
  private readonly _prizes = new Remarks(PRIZE);
  /** Seconds for which he has pushed against the bridge, and where he was a frame ago. */
  private _pushed = 0;
  private _heroX = 0;
  /** Where the bird sits. */
  private _perch: Vec2 = { x: 0, y: 0 };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeWorld2.opacity = 0;
    this._perch = this.nodeBird.position;
    this._bridge = this.find('bridge')!;
    this._nightStone = this.find('nightStone')!;
    this._lurkers = this.getComponentsInChildren(Lurker);
    if (this._kept.bBridge) this._bridge.opacity = 255;
    else if (this._kept.gaps) {
      thinkBack(this, PUZZLED[Math.min(this._kept.gaps, PUZZLED.length) - 1]);
    } else if (this.context.bFail) this._thinkOfFall();
    onTap(this.nodeBox, () => this._swapWorlds());
    const block = this.find('block')!;
    const wordOf = () => (block.getChildByName('spr1')!.active ? CLOSED : EMPTY);
    block.on(TRIED, () => remark(block, wordOf(), undefined, OFF_BLOCK.right));
    this.nodeGlass.on(TRIED, this._lookIntoGlass, this);
    app.events.on(TOUCH_MISSED, this._feelAbout, this);
    cutScene(
      this,
      delay(1.4),
      call(() => this._invite()),
      delay(WARNING.after),
      call(() => this._warn()),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onDestroy(): void {
    app.events.off(TOUCH_MISSED, this._feelAbout, this);
    super.onDestroy();
  }

  private _thinkOfFall(): void {
    const { bNight, bStone } = this._kept;
    const seen = bStone ? 'fromStone' : 'afterNight';
    const when = bNight ? seen : 'byDay';
    const falls = (this._kept[when] ?? 0) + 1;
    this._keep({ [when]: falls, bStone: false });
    thinkBack(this, FALLEN[when][Math.min(falls, 2) - 1]);
  }

  private _swapWorlds(): void {
    this._keep({ bNight: true });
    for (const world of [this.nodeWorld1, this.nodeWorld2]) world.opacity = 255 - world.opacity;
    for (const { node, night } of this._lurkers) {
      if (this._swaps >= 2 * (night - 1)) node.active = true;
    }
    wobble(this.nodeBox);
    mgrSound.play(SWAP_SOUND);
    this.nodeBird.runAction(jumpBy(0.3, 0, 0, 24));
    const greeting = GREETINGS[Math.min(this._swaps++, GREETINGS.length - 1)];
    cutScene(this, say(this.nodeBird, greeting, { hold: 0.9, ...FROM_BEAK }));
  }

  /** He has just come out of it, and few would turn round by themselves. */
  private _invite(): void {
    if (!this.context.bFail && !this._glances) remark(this.nodeGlass, INVITATION, 2, BESIDE);
  }

  /** Nothing invites like a warning. */
  private _warn(): void {
    if (!this.context.bFail && !this._glances) {
      remark(this.nodeBird, WARNING.line, 1.6, FROM_BEAK);
    }
  }

  /** This world's glass shows nobody, and then there is nobody: until he has given somebody a fright. */
  private _lookIntoGlass(): void {
    const { nodeRole: hero, nodeGlass: glass } = this;
    if (this._bUnseen) {
      // Its bubble would lie over his.
      cutScene(
        this,
        until(() => !isSpeaking(hero)),
        call(() => remark(glass, '照什么？没人呀~', undefined, BESIDE)),
      );
      return;
    }
    if (Math.abs(hero.x - glass.x) > MIRRORED) {
      remark(glass, '走近点，照照？');
      return;
    }
    this._bUnseen = true;
    mgrSound.play(SWAP_SOUND);
    cutScene(
      this,
      hush(glass),
      on(hero, fadeTo(0.2, 0)),
      say(hero, LOST[Math.min(this._glances++, LOST.length - 1)]),
      call(() => this._bUnseen && hero.runAction(fadeTo(0.3, GHOST))),
      say(glass, '看不见，\n但是确实有~', { hold: 1.2, ...BESIDE }),
      call(() => this._bUnseen && remark(hero, '嘿嘿……\n去吓吓那只鸟！')),
    );
  }

  /** What he can do to a bird, a bird can do to him. */
  override celebrateWin(): void {
    super.celebrateWin();
    this._bMet = true;
    const { nodeRole: hero, nodeBird: bird } = this;
    bird.stopAllActions();
    cutScene(
      this,
      on(bird, put({ x: AMBUSH.x, y: AMBUSH.y, opacity: 0 })),
      delay(AMBUSH.after),
      // They are to be heard on the card.
      call(() => (this.bHushed = false)),
      meanwhile(say(bird, '哇！！！', { hold: 0.8, open: 0.1, ...FROM_BEAK })),
      sound(SHRIEK_SOUND),
      pose(hero, 'jingxia'),
      on(hero, jumpBy(0.4, 0, 0, AMBUSH.jump)),
      delay(0.8),
      on(bird, fadeTo(0.4, 255)),
      say(bird, '看不见，\n但是确实有~', { stays: true, ...FROM_BEAK }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 74, width: 600 };
  }

  private _frighten(): void {
    const { nodeRole: hero, nodeBird: bird } = this;
    this._bUnseen = false;
    hero.runAction(fadeTo(0.1, 255));
    mgrSound.play(SHRIEK_SOUND);
    bird.stopAllActions();
    bird.runAction(
      seq(
        put(this._perch),
        // Up and away from him, where it stays in sight.
        moveBy(0.2, FLIGHT.x, FLIGHT.y).ease(quadOut),
        ...Array.from({ length: SHIVERS }, () => seq(moveBy(0.05, 4, 0), moveBy(0.05, -4, 0))),
        moveBy(0.5, -FLIGHT.x, -FLIGHT.y),
      ),
    );
    const shriek = FRIGHTS[Math.min(this._frights++, FRIGHTS.length - 1)];
    cutScene(
      this,
      say(hero, '哇！', { hold: 0.4, open: 0.1, close: 0.1 }),
      say(bird, shriek, { hold: 1.2, ...FROM_BEAK }),
    );
  }

  /** A finger that nothing seen has wanted may have found something unseen. */
  private _feelAbout(at: Vec2): void {
    const { x, y } = this.convertToNodeSpaceAR(screenToWorld(this, at));
    const isFelt = ({ x: middle, y: top, width, height, anchorY }: Node) =>
      anchorY === 1 && Math.abs(x - middle) < width / 2 + OFF && y < top && y > top - height - OFF;
    const stone = this._unseen.find(isFelt);
    if (!stone) this._lurkerAt({ x, y })?.answerByDay();
    if (!stone || isSpeaking(stone)) return;
    puff(stone, stone.worldPosition);
    if (stone === this._bridge) this._findBridge();
    cutScene(this, say(stone, TICKLED[this._tickles++ % TICKLED.length], { at: { x: 0, y: 8 } }));
  }

  /** By day nobody sees them, who were met by night. */
  private _lurkerAt(at: Vec2): Lurker | undefined {
    if (this.nodeWorld2.opacity > 0) return undefined;
    return this._lurkers.find(
      ({ node: { active, x, y, width, height } }) =>
        active && Math.abs(at.x - x) < width / 2 && Math.abs(at.y - y) < height / 2,
    );
  }

  private _findBridge(): void {
    this._keep({ bBridge: true });
    this._bridge.runAction(fadeTo(0.3, 255));
  }

  private get _kept(): Kept {
    return (sceneOf(this).context.kept as Kept | undefined) ?? {};
  }

  private _keep(news: Kept): void {
    sceneOf(this).context.kept = { ...this._kept, ...news };
  }

  /** Half of the way is always out of sight, and the bridge until he has found it. */
  private get _unseen(): readonly Node[] {
    const hidden = this.nodeWorld1.opacity === 0 ? this.nodeWorld1 : this.nodeWorld2;
    return this._kept.bBridge ? hidden.children : [...hidden.children, this._bridge];
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const { nodeRole: hero, nodeGlass: glass, nodeBird: bird } = this;
    if (!this._glances && Math.abs(hero.x - glass.x) < FACE_TO_FACE) this._lookIntoGlass();
    if (this._bUnseen && Math.abs(hero.x - bird.x) < BOO) this._frighten();
    this._meetBird();
    this._tryStep(dt);
    if (this._role.jumpCount > 0) return;
    if (hero.x > LAST_GAP && !this._bAtGap) this._reachGap();
    if (!this._kept.bStone && standsOn(hero, this._nightStone)) this._keep({ bStone: true });
    this._tryEdge(dt);
    const stone = this._unseen.find((thing) => standsOn(this.nodeRole, thing));
    if (!stone || this._onAir.includes(stone)) return;
    if (stone === this._bridge) {
      this._findBridge();
      remark(this.nodeRole, ON_BRIDGE, 1.6);
      return;
    }
    const line = ON_AIR[this._onAir.length];
    this._onAir.push(stone);
    if (line) remark(this.nodeRole, line, undefined, BEHIND_HIM);
  }

  private _tryEdge(dt: number): void {
    const { nodeRole: hero, _role, _bridge: bridge } = this;
    const isBelow = hero.x > LAST_GAP && hero.x < bridge.x && hero.y < bridge.y - SLAB_HEIGHT;
    const bStuck = isBelow && _role.bMoving && Math.abs(hero.x - this._heroX) < 0.5;
    this._heroX = hero.x;
    const before = this._pushed;
    this._pushed = bStuck ? before + dt : 0;
    if (this._kept.bBridge || before >= BUMP || this._pushed < BUMP) return;
    puff(bridge, bridge.convertToWorldSpaceAR({ x: -bridge.width / 2, y: -SLAB_HEIGHT / 2 }));
    this._bumps.by(hero, 1.6);
  }

  private _reachGap(): void {
    this._bAtGap = true;
    this._keep({ gaps: (this._kept.gaps ?? 0) + 1 });
  }

  private _meetBird(): void {
    const { nodeRole: hero, nodeBird: bird } = this;
    if (this._bMet || this._glances || hero.x < bird.x - BOO || isSpeaking(hero)) return;
    this._bMet = remark(bird, RELIEF, 1.8, FROM_BEAK);
  }

  private _tryStep(dt: number): void {
    const { nodeRole: hero, _role } = this;
    const bBefore = hero.x > STEP.x && hero.y < STEP.below && _role.jumpCount === 0;
    this._atStep = bBefore ? this._atStep + dt : 0;
    if (this._atStep < STEP.patience) return;
    const line = TOO_HIGH[Math.min(this._steps, TOO_HIGH.length - 1)];
    if (isSpeaking(this.nodeBird) || !remark(hero, line)) return;
    this._steps++;
    this._atStep = -STEP.again;
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    puff(block, block.worldPosition);
    const isNight = () => this.nodeWorld2.opacity > 0;
    const line = isNight() ? '哎哟！' : '哎哟！\n撞到了也不现形？';
    const { nodeRole: hero } = this;
    const [his, its] =
      hero.x < block.x ? (['left', 'right'] as const) : (['right', 'left'] as const);
    // It can't wait for what he was saying.
    cutScene(this, say(hero, line, { hold: 1.4, open: 0.1, passing: true, ...OFF_PUFF[his] }));
    // In this world even the prize can't be seen.
    cutScene(
      this,
      delay(0.5),
      call(() => {
        if (!isNight()) return;
        mgrSound.play(COIN_SOUND);
        this._prizes.by(block, undefined, OFF_BLOCK[its]);
      }),
    );
  }
}

const standsOn = (hero: Node, { x, y, width, anchorY }: Node) =>
  anchorY === 1 && Math.abs(hero.x - x) < width / 2 && Math.abs(hero.y - y) < 3;
