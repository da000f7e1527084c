import {
  type Action,
  all,
  backInOut,
  backOut,
  call,
  delay,
  later,
  type Node,
  on,
  put,
  quadIn,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  type AreaRule,
  type AreaWatch,
  act,
  appear,
  carry,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  GROUND_Y,
  hold,
  isSpeaking,
  lastWord,
  onTap,
  play,
  Remarks,
  remark,
  say,
  sound,
  standsAt,
  TRIED,
  thinkBack,
  vanish,
  walkTo,
  watchAreas,
  wear,
  wobble,
  wornBy,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { intoRoom, lightUp, Weight } from '@/level/kit/rooms';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { BESIDE_STAIRS, type Cover, OUTCOMES } from './outcomes';
import { Umbrella } from './Umbrella';
import { SEAM, SWING, VIEW } from './views';

/** Where the finger can put the computer desk, and the umbrella. */
const LEFT_HALF = { left: -420, right: 400, bottom: GROUND_Y, top: 170 };
const RIGHT_HALF = { left: 620, right: 1300, bottom: GROUND_Y + 12, top: 220 };
/** Degrees between an open umbrella and the arm that holds it up. */
const HELD_UP = -72;
/** Pixels within which the colleague shows what he has to lend. */
const OFFER_REACH = 110;
/** And within which somebody has something to say about what he wears. */
const CHAT_REACH = 220;
/** Where the news leaves the title, and who stands below, in sight. */
const BESIDE_SCREEN = { at: { x: 90, y: -24 }, toThe: 'right' } as const;
const HOP = 0.4;

/** His, to who taps what the button is there for. */
const PRESS_HAND = '按那只手呀！';

const NEWS = ['今晚大风，\n已吹走八把雨伞', '……还有八位\n撑伞的市民'];
const BOSS_SAYS: Record<Cover, string> = {
  none: '我的伞和帽子，\n走近了随便挑',
  parasol: '吹跑了不用赔！',
  hat: '吹跑了不用赔！',
  umbrella: '这伞怎么会在\n垃圾桶里呢？',
  bin: '小伙子，\n你看得见路吗？',
  computer: '那是公司的电脑！',
  board: '这是……\n今年的新款伞？',
};
/** The bin's, to who would pull it along, also with the umbrella in it, and to who wears it or has something else. */
const BIN_SAYS = {
  full: '先把伞拽走，\n再来顶我！',
  free: ['我走不动，\n你自己过来顶！', '急什么，\n过来顶就是了'],
  worn: '别敲，\n脑袋嗡嗡的！',
  spare: '你都有了，\n还惦记我？',
};
/** The scrapped desk's top, to a finger from afar, and his, once he wears it. */
const BOARD_SAYS = {
  far: ['我腿断了，\n你走过来聊', '我走不动，\n只能等人来拆'],
  worn: '咚咚！\n真结实',
  spare: '你都有了，\n还来看我？',
};
const COMPUTER_SAYS = ['公司电脑，\n严禁带出门', '下雨也不行'];
/** His, about a desk that was let go too low for him to catch it: within so many pixels, so many seconds later. */
const DROPPED = { near: 110, after: 1, lines: ['哎！\n差点砸到脚！', '太低啦，\n举高了再扔！'] };
const SOUND = { take: 121, rain: 321 };

/** 下班回家别淋雨. The storm takes every umbrella and hat. A thick board it can't lift, and nobody misses. */
export class map134 extends mapBase {
  buttonHuDong = bind(ActionPad);
  nodeBg = bind(Dark);
  nodeDoorWai = bind();
  nodeDoorNei = bind();
  nodeChuKou = bind();
  nodeDoorWorld = bind();

  nodeColleague = bind();
  nodeForecast = bind();
  nodeShop = bind();
  nodeBubbleDialog = bind();
  nodeProp1 = bind(Umbrella);
  nodeProp2 = bind();
  nodeLaJiTong = bind();
  nodeBin = bind();
  nodeYuSan = bind(Umbrella);
  nodeYuSanArea = bind();
  nodeSanLayer = bind();
  nodeFurniture = bind(Weight);
  nodeFeiZhuozi = bind();
  nodeZuoBan = bind();

  nodeRain = bind();
  nodeFeng = bind();
  nodeBoss = bind();
  nodeFlyer = bind();
  nodeDiTieKou = bind();

  private _cover: Cover = 'none';
  private _areas: AreaWatch = null!;
  private _umbrellaDrag: Draggable = null!;
  private _bUmbrellaOut = false;
  private _bOffering = false;
  private readonly _drops = new Remarks(DROPPED.lines);
  /** The colleague's last word. */
  private _heard = '';
  private _bAdmired = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    thinkBack(this, '风这么大……\n得顶个吹不走的');
    this.getCameraNode().x = VIEW.rightOffice;
    this._areas = watchAreas(this, this.buttonHuDong, this._rules());
    this._areas.overlapping = true;
    this._offerThings();
    this.controls.refuseWhile(() => this._cover === 'bin', 'jump');
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map3]]: this._onDoor });
    this._answerTaps();
    this._script(say(this.nodeShop, '外面下雨了'));
  }

  private _answerTaps(): void {
    const { nodeShop: boss, nodeColleague: colleague, nodeForecast: forecast, nodeBin: bin } = this;
    const news = new Remarks(NEWS);
    const binSays = new Remarks(BIN_SAYS.free);
    forecast.on(TRIED, () => news.by(forecast, 1.8, BESIDE_SCREEN));
    const far = new Remarks(BOARD_SAYS.far);
    this.nodeZuoBan.on(TRIED, () => this._answerForBoard(far));
    colleague.on(TRIED, () => remark(colleague, this._opinion));
    bin.on(TRIED, () => {
      if (this._isEmptyHanded && !this._bUmbrellaOut) remark(bin, BIN_SAYS.full);
      else if (this._isEmptyHanded) binSays.by(bin);
      else if (this._cover === 'bin') remark(this.nodeRole, BIN_SAYS.worn);
      else remark(bin, BIN_SAYS.spare);
    });
    boss.on(TRIED, () => {
      if (this._bOffering) for (const thing of [this.nodeProp1.node, this.nodeProp2]) wobble(thing);
      else remark(boss, BOSS_SAYS[this._cover]);
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    this._showOffer(this._mayOffer);
    if (standsAt(this.nodeRole, this.nodeColleague, CHAT_REACH)) this._chat();
    if (this._cover === 'board' && !this._bAdmired) this._admire();
    const camera = this.getCameraNode();
    if (this.controls.isHeld || camera.x > VIEW.rightOffice) return;
    const x = this.nodeRole.x < SEAM ? VIEW.leftOffice : VIEW.rightOffice;
    if (Math.abs(camera.x - x) > 1) this._swingTo(x);
  }

  private _swingTo(x: number): void {
    const { seconds, way } = SWING;
    const inView = SEAM + (x < SEAM ? -way : way);
    this._script(
      all(
        on(this.getCameraNode(), tweenTo(seconds, { x })),
        walkTo(this.nodeRole, inView, { seconds }),
      ),
    );
  }

  private get _opinion(): string {
    return this._isEmptyHanded ? '这么大的风，\n得找个结实的' : '你就顶这个回家？';
  }

  private _answerForBoard(far: Remarks): void {
    const { nodeRole: hero, nodeZuoBan: board } = this;
    if (this._cover === 'board') remark(hero, BOARD_SAYS.worn);
    else if (!this._isEmptyHanded) remark(board, BOARD_SAYS.spare);
    else if (this._areas.current === this.nodeFeiZhuozi) remark(hero, PRESS_HAND);
    else far.by(board);
  }

  /** He says it once, and again to who asks. */
  private _chat(): void {
    const line = this._opinion;
    if (line !== this._heard && remark(this.nodeColleague, line, 2)) this._heard = line;
  }

  /** The lender of umbrellas, when he passes her with the board. */
  private _admire(): void {
    const { nodeRole: hero, nodeShop: boss } = this;
    this._bAdmired = standsAt(hero, boss, CHAT_REACH) && remark(boss, BOSS_SAYS.board, 2);
  }

  /** The player has no say until these steps are over. */
  private _script(...steps: Action[]): void {
    cutScene(this, act(...steps));
  }

  /** He looks out of the stairs once more: dry. His board leans outside, and somebody has an eye on it. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeRole: hero, nodeDiTieKou: stairs, nodeZuoBan: board, nodeFlyer: colleague } = this;
    board.moveInto(this.nodeSanLayer);
    board.angle = 78;
    board.setPosition(stairs.x - 62, GROUND_Y + 104);
    colleague.stopAllActions();
    colleague.setPosition(stairs.x - BESIDE_STAIRS, GROUND_Y);
    cutScene(
      this,
      play(colleague, 'idle'),
      on(hero, put({ x: stairs.x + 45 }), tweenTo(0.6, { y: GROUND_Y + 28 }).ease(backOut)),
      play(hero, 'dance'),
      delay(0.4),
      lastWord(colleague, '能分我一半吗？'),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeDiTieKou, above: -30, width: 480 };
  }

  // --- covers

  private get _isEmptyHanded(): boolean {
    return this._cover === 'none';
  }

  private _rules(): AreaRule[] {
    const hero = this.nodeRole;
    const rule = (at: Node, word: string, when: () => boolean, act: () => void): AreaRule => ({
      at,
      when,
      enter: () => this.buttonHuDong.setText(word),
      act,
    });
    const takeUmbrella = () => this._takeUmbrella();
    const putBinOn = () =>
      this._take('bin', wear(hero, this.nodeBin, 'maozi', { y: -24, angle: -180, seconds: HOP }));
    const takeBoard = () =>
      this._take('board', carry(hero, this.nodeZuoBan, { seconds: HOP, bMayJump: true }));
    const isFullBin = () => this._isEmptyHanded && !this._bUmbrellaOut;
    return [
      rule(this.nodeLaJiTong, '拿雨伞', isFullBin, takeUmbrella),
      rule(this.nodeLaJiTong, '顶头上', () => this._isEmptyHanded, putBinOn),
      rule(this.nodeYuSanArea, '拿雨伞', () => this._cover !== 'umbrella', takeUmbrella),
      rule(this.nodeFeiZhuozi, '拆下来', () => this._isEmptyHanded, takeBoard),
    ];
  }

  /** What is taken with the finger. */
  private _offerThings(): void {
    const { nodeRole: hero, nodeProp2: hat, nodeFurniture: desk } = this;
    const parasol = this.nodeProp1.node;
    const mayTake = () => this._isEmptyHanded && !this.controls.isHeld;
    onTap(
      parasol,
      () => mayTake() && this._take('parasol', hold(hero, parasol, { seconds: 0.3, scale: 1 })),
    );
    onTap(
      hat,
      () =>
        mayTake() && this._take('hat', wear(hero, hat, 'maozi', { y: 4, seconds: 0.3, scale: 1 })),
    );
    const tellHow = () => this._tellHowToTakeUmbrella();
    this.nodeYuSan.node.on(TRIED, tellHow);
    this._umbrellaDrag = dragAndDrop(this.nodeYuSan.node, {
      threshold: 20,
      bounds: RIGHT_HALF,
      miss: 'stay',
      onTap: tellHow,
      onStart: () => (this._bUmbrellaOut = true),
      onMiss: () => this._dropUmbrella(),
    });
    const computer = new Remarks(COMPUTER_SAYS);
    const lifting = dragAndDrop(desk.node, {
      onTap: () => {
        wobble(desk.node);
        computer.by(desk.node);
      },
      when: () => this._isEmptyHanded,
      threshold: 10,
      bounds: LEFT_HALF,
      miss: 'fall',
      onMiss: () => this._complain(() => !lifting.isHeld),
    });
    desk.onStrike = (struck) => {
      if (struck !== hero || !mayTake()) return;
      lifting.destroy();
      this._take(
        'computer',
        carry(hero, desk.node, { y: -48, seconds: 0.1, height: 0, bMayJump: true }),
      );
    };
  }

  /** The button may be for something else. */
  private _tellHowToTakeUmbrella(): void {
    const { nodeRole: hero, _bUmbrellaOut: bOut } = this;
    if (this._cover === 'umbrella') return;
    const isOffered = this._areas.current === (bOut ? this.nodeYuSanArea : this.nodeLaJiTong);
    if (!bOut && !this._isEmptyHanded) remark(hero, '我有遮雨的啦');
    else remark(hero, isOffered ? PRESS_HAND : '走过去就能拿');
  }

  /** A desk that comes down slowly lands behind him. */
  private _complain(isLetGo: () => boolean): void {
    const { nodeRole: hero, nodeFurniture: desk } = this;
    cutScene(
      this,
      delay(DROPPED.after),
      call(() => {
        const bMissed = this._isEmptyHanded && isLetGo() && standsAt(hero, desk.node, DROPPED.near);
        if (bMissed) this._drops.by(hero);
      }),
    );
  }

  private _take(cover: Cover, lift: Action): void {
    this._cover = cover;
    this._script(sound(SOUND.take), lift);
    if (cover !== 'parasol' && cover !== 'hat') return;
    // Once her bubble with the wares is shut.
    cutScene(
      this,
      delay(0.7),
      call(() => remark(this.nodeShop, BOSS_SAYS[cover])),
    );
  }

  private _takeUmbrella(): void {
    if (this._umbrellaDrag.isValid) this._umbrellaDrag.destroy();
    this._take('umbrella', hold(this.nodeRole, this.nodeYuSan.node, { seconds: HOP }));
  }

  private _dropUmbrella(): void {
    const umbrella = this.nodeYuSan.node;
    this._umbrellaDrag.destroy();
    umbrella.moveInto(this.nodeSanLayer);
    this.nodeYuSanArea.x = umbrella.x - 35;
    const fall = all(tweenTo(0.5, { y: RIGHT_HALF.bottom }).ease(quadIn), rotateTo(0.5, 90));
    cutScene(this, on(umbrella, fall), appear(this.nodeYuSanArea));
  }

  /** Her bubble has the place to itself. */
  private get _mayOffer(): boolean {
    const { nodeRole: hero, nodeShop: boss } = this;
    if (!this._isEmptyHanded || !standsAt(hero, boss, OFFER_REACH)) return false;
    return !isSpeaking(hero) && !isSpeaking(boss);
  }

  private _showOffer(bShown: boolean): void {
    if (bShown === this._bOffering) return;
    this._bOffering = bShown;
    const wait = delay(this._isEmptyHanded ? 0 : 0.3);
    this.nodeBubbleDialog.stopAllActions();
    this.nodeBubbleDialog.runAction(seq(wait, scaleTo(0.3, bShown ? 1 : 0).ease(backInOut)));
  }

  // --- doors

  private _onDoor(touched?: TriggerPayload): void {
    const door = touched?.selfCollider?.node.parent;
    if (this.controls.isHeld) return;
    const { nodeDoorWai, nodeDoorNei } = this;
    if (door === nodeDoorWai)
      this._script(...this.playConvertScene(door, nodeDoorNei.x, VIEW.storeroom), delay(1));
    if (door === nodeDoorNei)
      this._script(...this.playConvertScene(door, nodeDoorWai.x, VIEW.leftOffice), delay(1));
    if (door === this.nodeChuKou) this._goOut();
  }

  /** The list goes on when the other room begins to show. */
  playConvertScene(door: Node, x: number, camera: number): Action[] {
    const leaf = door.getComponent(GameDoor)!;
    return [
      call(() => leaf.doOpen()),
      intoRoom(this.nodeBg, { hero: x, camera }),
      call(() => leaf.doClose()),
      lightUp(this.nodeBg),
    ];
  }

  private _goOut(): void {
    this._script(
      appear(this.nodeRain),
      ...this.playConvertScene(this.nodeChuKou, this.nodeDoorWorld.x, VIEW.street),
      face(this.nodeRole, 'right'),
      call(() => this._meetRain()),
      delay(0.5),
      later(() => OUTCOMES[this._cover](this)),
    );
  }

  private _meetRain(): void {
    startLoop(this.nodeRain, SOUND.rain);
    const umbrella = wornBy(this.nodeRole, 'chegngan2')?.getComponent(Umbrella);
    if (!umbrella) return;
    umbrella.show('open');
    umbrella.node.angle = HELD_UP;
    this._role.setPose('san');
  }

  /** To so many pixels beside the exit. */
  backInside(beside: number): Action[] {
    return [
      ...this.playConvertScene(this.nodeDoorWorld, this.nodeChuKou.x + beside, VIEW.rightOffice),
      face(this.nodeRole, 'left'),
      call(() => stopLoop(this.nodeRain, SOUND.rain)),
      vanish(this.nodeRain),
      delay(1),
    ];
  }
}
