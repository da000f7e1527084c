import {
  type Action,
  all,
  call,
  delay,
  later,
  type Node,
  on,
  quadIn,
  rotateTo,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  type AreaRule,
  act,
  appear,
  carry,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  GROUND_Y,
  hold,
  onTap,
  popOpen,
  popShut,
  say,
  sound,
  standsAt,
  vanish,
  walkTo,
  watchAreas,
  wear,
  whenever,
  wornBy,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { intoRoom, lightUp, Weight } from '@/level/kit/rooms';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { type Cover, OUTCOMES } from './outcomes';
import { Umbrella } from './Umbrella';
import { SEAM, SWING, VIEW } from './views';

/** Where the finger can put the computer desk, and the umbrella. */
const LEFT_HALF = { left: -420, right: 400, bottom: GROUND_Y, top: 170 };
const RIGHT_HALF = { left: 620, right: 1300, bottom: GROUND_Y + 12, top: 220 };
/** Degrees between an open umbrella and the arm that holds it up. */
const HELD_UP = -72;
/** Pixels within which the colleague shows what he has to lend. */
const OFFER_REACH = 110;
const HOP = 0.4;
const SOUND = { take: 121, rain: 321 };

/** 下班回家别淋雨. The storm takes every umbrella and hat. A thick board it can't lift, and nobody misses. */
export class map134 extends mapBase {
  buttonHuDong = bind(ActionPad);
  nodeBg = bind(Dark);
  nodeDoorWai = bind();
  nodeDoorNei = bind();
  nodeChuKou = bind();
  nodeDoorWorld = bind();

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
  nodeDiTieKou = bind();

  _cover: Cover = 'none';
  private _umbrellaDrag: Draggable = null!;
  private _bUmbrellaOut = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.getCameraNode().x = VIEW.rightOffice;
    watchAreas(this, this.buttonHuDong, this._rules(), { overlapping: true });
    this._offerThings();
    this._showOffer();
    this.controls.refuseWhile(() => wornBy(this.nodeRole, 'maozi') === this.nodeBin, 'jump');
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map3]]: this._onDoor });
    this._script(say(this.nodeShop, '外面下雨了'));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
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

  /** The player has no say until these steps are over. */
  private _script(...steps: Action[]): void {
    cutScene(this, act(...steps));
  }

  // --- covers

  private get _isEmptyHanded(): boolean {
    return this._cover === 'none';
  }

  private _rules(): AreaRule[] {
    const { nodeRole: hero, nodeLaJiTong: bin, nodeYuSanArea: floor } = this;
    const takeUmbrella = () => this._takeUmbrella();
    const putBinOn = () =>
      this._take('bin', wear(hero, this.nodeBin, 'maozi', { y: -24, angle: -180, seconds: HOP }));
    const takeBoard = () =>
      this._take('board', carry(hero, this.nodeZuoBan, { seconds: HOP, bMayJump: true }));
    const isFree = () => this._isEmptyHanded;
    return [
      { at: bin, word: '拿雨伞', when: () => isFree() && !this._bUmbrellaOut, act: takeUmbrella },
      { at: bin, word: '顶头上', when: isFree, act: putBinOn },
      { at: floor, word: '拿雨伞', when: () => this._cover !== 'umbrella', act: takeUmbrella },
      { at: this.nodeFeiZhuozi, word: '拆下来', when: isFree, act: takeBoard },
    ];
  }

  /** What is taken with the finger. */
  private _offerThings(): void {
    const { nodeRole: hero, nodeProp2: hat, nodeFurniture: desk } = this;
    const parasol = this.nodeProp1.node;
    const mayTake = () => this._isEmptyHanded && !this.controls.isHeld;
    const lend = (thing: Node, cover: Cover, lift: Action) =>
      onTap(thing, () => mayTake() && this._take(cover, lift));
    lend(parasol, 'parasol', hold(hero, parasol, { seconds: 0.3, scale: 1 }));
    lend(hat, 'hat', wear(hero, hat, 'maozi', { y: 4, seconds: 0.3, scale: 1 }));
    this._umbrellaDrag = dragAndDrop(this.nodeYuSan.node, {
      threshold: 20,
      bounds: RIGHT_HALF,
      miss: 'stay',
      onStart: () => (this._bUmbrellaOut = true),
      onMiss: () => this._dropUmbrella(),
    });
    const lifting = dragAndDrop(desk.node, {
      when: () => this._isEmptyHanded,
      threshold: 10,
      bounds: LEFT_HALF,
      miss: 'fall',
    });
    desk.onStrike = (struck) => {
      if (struck !== hero || !mayTake()) return;
      lifting.destroy();
      const hop = { y: -48, seconds: 0.1, height: 0 };
      this._take('computer', carry(hero, desk.node, { ...hop, bMayJump: true }));
    };
  }

  /** Her bubble is open while he is near and has nothing yet. */
  private _showOffer(): void {
    const { nodeRole: hero, nodeShop: lender, nodeBubbleDialog: offer } = this;
    const isNear = () => this._isEmptyHanded && standsAt(hero, lender, OFFER_REACH);
    const isOver = until(() => !isNear());
    cutScene(this, whenever(isNear, popOpen(offer), isOver, popShut(offer)));
  }

  private _take(cover: Cover, lift: Action): void {
    this._cover = cover;
    this._script(sound(SOUND.take), lift);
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

  // --- doors

  private _onDoor(touched?: TriggerPayload): void {
    const door = touched?.selfCollider?.node.parent;
    if (this.controls.isHeld) return;
    const { nodeDoorWai: out, nodeDoorNei: back } = this;
    if (door === out) this._script(...this.playConvertScene(out, back.x, VIEW.storeroom), delay(1));
    if (door === back)
      this._script(...this.playConvertScene(back, out.x, VIEW.leftOffice), delay(1));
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
