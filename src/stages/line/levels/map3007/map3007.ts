import { type Action, call, delay, later, type Node, seq, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { AnswersTry, cutScene, freeze, hush, puff, remark, say, TRIED, wobble } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import {
  bodyOf,
  holdStill,
  isDrawnAcross,
  LineLevel,
  lengthOf,
  letGo,
  placesOf,
  pointsOf,
  spans,
  strokeCrosses,
  tune,
} from '@/stages/line/kit';

/** From this x on the hero stops for a door that is too high, and goes to one that has come down again. */
const PATH_END = 215;
const HIGH = { within: -130, above: -100 };
/** Pixels above the screen's edge at which the door is gone for good. */
const GONE = 20;
/** px/s from which a door that hangs in the air may still swing down to him, and seconds below that until it won't. */
const SWINGS = 15;
const HANGS = 1;
/** Seconds after which it feels what lies on it, and px/s from which it rises all the same. */
const WEIGHED = 0.7;
const RISES = 20;
/** Where a door that found it heavy has got up after all, and the seconds that it tries before it says so. */
const HEAVED_UP = -130;
const STRAINS = 0.6;
/** Below this y one that hangs beside him is within his reach. */
const WITHIN_REACH = -60;
/** Pixels from the middle of its roof within which he is up there, and seconds after which he won't come down any more. */
const ON_TOP = { below: 10, beside: 160, stays: 2.2 };
/** Pixels beyond its middle, and above its foot, within which he has come down behind it. */
const BEHIND = { beyond: 90, above: 30 };
/** Where one has got away with the lid that was drawn over its balloons. */
const LID_LIFTED = 0;
/** Pixels below which a stroke between the balloons and the roof was meant as a slash. */
const SLASH = 450;
/** Of a stroke that was meant to tie the door or its ropes to the tree: within which x and y, and from where to where. */
const TIE = { right: 160, below: 110, door: 330, tree: 400 };
/** Pixels above his feet below which a line has stayed here. */
const LEFT_BEHIND = 100;
/** Seconds between two that burst. */
const BURSTS = { after: 0.4, every: 0.3 };
const BURST_SOUND = 133;
/** Left of it, clear of its roof and of what lies there. */
const BESIDE_THE_DOOR = { at: { x: -60, y: 80 }, toThe: 'left' } as const;
/** Before the first stroke its roof must be in sight from end to end. */
const UNDER_THE_ROOF = { at: { x: -66, y: 28 }, toThe: 'left' } as const;
const BESIDE_THE_BALLOONS = { at: { x: -34, y: 10 }, toThe: 'left' } as const;

/** Balloons carry the door off, and with it any single line that lies on it. Strokes weigh little here: it takes a scribble. */
export class map3007 extends LineLevel {
  nodeDoorEnd = bind();
  nodeQiQiu = bind();
  nodeRoof = bind();
  nodeAbove = bind();
  nodeSky = bind();

  override complaint = '我的门飞了！重来吧';
  override advice = '一条线才几两重？';
  override taunt = ['CC_nodeDoorEnd', '天上风景不错~', BESIDE_THE_DOOR] as const;
  override cheer = ['CC_nodeDoorEnd', '好啦，我不飞了！', BESIDE_THE_DOOR] as const;

  private _balloons: Node[] = [];
  private _scribble: Node = null!;
  /** A stroke is about to fall on its roof. */
  private _bHat = false;
  /** One is in the way of its balloons. */
  private _bLid = false;
  /** Seconds for which the door has hung still. */
  private _hung = 0;
  /** Seconds that he has been on its roof. */
  private _onTop = 0;

  private get _flyers(): Node[] {
    return [this.nodeDoorEnd, ...this._balloons];
  }

  override init(): void {
    this._balloons = [...this.nodeQiQiu.children];
    holdStill(...this._flyers);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: () => freeze(...this._flyers) });
    for (const { node } of this.nodeQiQiu.getComponentsInChildren(AnswersTry)) {
      node.on(TRIED, () => this._giggle());
    }
    this.greet(1.2, say(this.nodeDoorEnd, '我要上天啦！', { ...UNDER_THE_ROOF, hold: 1.6 }));
    cutScene(
      this,
      until(() => this.bDrawing),
      hush(this.nodeDoorEnd),
    );
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 1 });
  }

  /** The first one speaks for all. */
  private _giggle(): void {
    remark(this._balloons[0], '嘻嘻，痒！戳不破的~', 1.6, BESIDE_THE_BALLOONS);
  }

  private _isSlash(stroke: Node): boolean {
    return this._bHat && !this._isOverRoof() && lengthOf(pointsOf(stroke)) < SLASH;
  }

  private _isTie(stroke: Node): boolean {
    const bNear = pointsOf(stroke).every(({ x, y }) => x > TIE.right && y < TIE.below);
    return bNear && !this._isOverRoof() && spans(stroke, TIE.door, TIE.tree);
  }

  /** It is about to fall on it. */
  private _isOverRoof(): boolean {
    return isDrawnAcross(this.nodeAbove, this.nodeRoof);
  }

  /** The door has taken it along. */
  private _isLineGone(): boolean {
    const { y } = this.nodeRole.worldPosition;
    return placesOf(this._scribble).every((place) => place.y > y + LEFT_BEHIND);
  }

  private _isOnRoof(): boolean {
    return strokeCrosses(this.nodeAbove, this.nodeRoof);
  }

  override tellMiss(words = this._reason): void {
    super.tellMiss(words);
  }

  private get _reason(): string {
    const { y } = this.nodeDoorEnd;
    if (this._isOnTop()) return '门呢？在我脚下？！重来吧';
    if (y < WITHIN_REACH) return '门没飞，线挡道了！重来吧';
    if (!this._isGone) return '门吊在半空，够不着！重来吧';
    return this._bHat && this._isLineGone() ? '连线都飞了？！重来吧' : this.complaint;
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const { x, y } = bodyOf(this.nodeDoorEnd).linearVelocity;
    this._hung = Math.hypot(x, y) < SWINGS ? this._hung + dt : 0;
    this._onTop = this._isOnTop() ? this._onTop + dt : 0;
  }

  /** A door that still swings about may come down. At each turn it is slow for a moment. */
  override isHopeless(): boolean {
    return this._isGone || this._hung > HANGS;
  }

  private get _isGone(): boolean {
    return this.nodeDoorEnd.y > mgrDirector.fullHeight / 2 + GONE;
  }

  /** They are of no more use. */
  override applaud(): void {
    super.applaud();
    cutScene(this, hush(this.nodeRole));
    const bursts = this._balloons.flatMap((balloon) => [
      delay(BURSTS.every),
      call(() => {
        balloon.active = false;
        puff(balloon, balloon.worldPosition, BURST_SOUND);
      }),
    ]);
    cutScene(this, delay(BURSTS.after), ...bursts);
  }

  /** The card has room for a look at what the door wears now. */
  override celebrateWin(): void {
    super.celebrateWin();
    const [question, answer] = this._isOnRoof()
      ? ['谁给我烫的头？', '我画的，不谢~']
      : ['我的气球呢？', '嘘，快跳舞！'];
    this.speakOnCard(
      say(this.nodeDoorEnd, question, { ...BESIDE_THE_DOOR, hold: 1.4 }),
      call(() => wobble(this._scribble, null)),
      say(this.nodeRole, answer, { ...BESIDE_THE_DOOR, hold: 1.6 }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeDoorEnd, above: 110, width: 640 };
  }

  override onFirstStroke(stroke: Node): void {
    this._scribble = stroke;
    this._bHat = this._balloons.some((one) => isDrawnAcross(one, this.nodeRoof));
    this._bLid = this._balloons.some((one) => isDrawnAcross(one, this.nodeSky));
    if (this._isTie(stroke)) {
      remark(this.nodeDoorEnd, '拴我？线太细啦~', 1.5, BESIDE_THE_DOOR);
    } else if (this._isSlash(stroke)) {
      remark(this.nodeDoorEnd, '拿线剪绳子？哈哈~', 1.5, BESIDE_THE_DOOR);
    }
    letGo(...this._flyers);
    this.setOff(0.5);
    this._feelTheWeight();
    const walks = [
      cutScene(
        this,
        until(() => this.nodeRole.x > PATH_END),
        this._goAfterIt(),
      ),
      cutScene(
        this,
        until(() => this._isBehindIt()),
        call(() => this._turnBack()),
      ),
    ];
    cutScene(
      this,
      until(() => this._onTop > ON_TOP.stays),
      later(() => {
        for (const walk of walks) walk.stop();
        return this._giveItUp();
      }),
    );
  }

  /** He has walked across its roof, and it still stands there. */
  private _isBehindIt(): boolean {
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    return (
      door.y < HIGH.within && hero.x > door.x + BEHIND.beyond && hero.y < door.y + BEHIND.above
    );
  }

  private _turnBack(): void {
    this.rightEnd();
    this.leftBegin();
  }

  /** He has climbed its roof. Who only walks across it may still get to the door on its other side. */
  private _isOnTop(): boolean {
    const [feet, roof] = [this.nodeRole, this.nodeRoof].map((it) => it.worldPosition);
    return feet.y > roof.y - ON_TOP.below && Math.abs(feet.x - roof.x) < ON_TOP.beside;
  }

  /** What hangs on its balloons may bring it down again: it is lost when nothing of it is seen any more. */
  private _goAfterIt(): Action {
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    return seq(
      until(() => door.y > HIGH.above),
      call(() => {
        this.rightEnd();
        this.leftEnd();
        if (!this._isGone && this._bLid) remark(hero, '喂，你下来呀！', 1.2);
      }),
      until(() => this._isGone || door.y < HIGH.within),
      later(() => {
        if (this._isGone) {
          holdStill(...this._flyers);
          return this._giveItUp();
        }
        if (door.x > hero.x) this.rightBegin();
        else this.leftBegin();
        return this._goAfterIt();
      }),
    );
  }

  /** A stroke may have flung him up there, or slide from under him, but nobody wins who was told to start over. */
  private _giveItUp(): Action {
    bodyOf(this.nodeDoorEnd).enabledContactListener = false;
    this.leftEnd();
    return this.giveUp();
  }

  /** At first it springs up whatever is about to fall on it: its pace tells a little later. */
  private _feelTheWeight(): void {
    const door = this.nodeDoorEnd;
    const rejoice = () => {
      const line = this._bHat ? '送我帽子？好轻呀~' : '拜拜，我上天啦~';
      remark(door, line, 1.6, BESIDE_THE_DOOR);
    };
    const isUp = () => door.y > (this._bLid ? LID_LIFTED : HEAVED_UP);
    const isRising = () => bodyOf(door).linearVelocity.y > RISES;
    const complain = () => {
      const line = door.y > HEAVED_UP ? '哎哟！天上有盖子？' : '好重！飞不动了……';
      if (!isUp()) remark(door, line, 1.6, BESIDE_THE_DOOR);
    };
    const groan = () =>
      cutScene(
        this,
        delay(STRAINS),
        call(complain),
        until(isUp),
        hush(door),
        call(() => remark(door, '嘿……咻！起来啦！', 1.6, BESIDE_THE_DOOR)),
      );
    cutScene(
      this,
      delay(WEIGHED),
      until(() => !this._bLid || !isRising() || isUp()),
      call(() => void (isRising() ? rejoice() : groan())),
    );
  }
}
