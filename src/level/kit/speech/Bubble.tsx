import {
  type Action,
  app,
  backIn,
  backOut,
  Component,
  call,
  color,
  instantiate,
  Label,
  type Node,
  put,
  Rect,
  Sprite,
  scaleTo,
  screenBoxOf,
  screenToWorld,
  seq,
} from '@/engine';
import { mapBase } from '@/level/bases/mapBase';
import { WIN_WINDOW } from '@/level/measures';
import { PAD_KEYS } from '@/level/scene/Pads';
import { sceneOf } from '@/level/scene/sceneOf';
import type { vGameScene } from '@/level/scene/vGameScene';
import { stageTime } from '@/level/stageTime';
import { GO_ON, START_OVER } from '@/level/startOver';
import { KINDS } from '@/player/progress/kinds';
import { screen } from '@/shell/frame/screen';
import { stageOf } from '../actors/actor';
import { breakLines } from './breakLines';
import { isStartOver, type Line, wordsOf } from './Line';
import {
  CORNER,
  type Place,
  placeBubble,
  type Room,
  type Speaker,
  STANCES,
  type Stance,
  TAIL,
  wholeRoom,
} from './placeBubble';
import { SpeechFrame } from './SpeechFrame';
import { SpeechLayer } from './SpeechLayer';
import { hidesWords } from './StaysInSight';

/** Who sends the player to the restart button says it louder. */
const FONT = { usual: 26, startOver: 33 };
/** Pixels of it on the card of the win, however much of the level that shows: a phone halves them. */
const FONT_ON_CARD = 25;
/** Room between the words and the edge of the bubble. */
const PADDING = { x: 26, y: 18 };
/** Seconds in which it opens, and closes. */
const POP = 0.3;
/** A picture's longer side. */
const PICTURE = 64;
/** Pixels above the screen from which nobody sees any more who says it. */
const FLOWN_OFF = 80;
/** Seconds for which it may hide a title: who jumps passes it, and his words shall not hop about. */
const PASSING = 0.4;
/** Above all else in the level. */
const ORDER = 100;
/** Pixels by which the edges of two may overlap: nobody loses a word by it. */
const TOUCH = 8;
/** Seconds after which an answer has been read by who already asks for the next one. */
const READ_TIME = 0.7;

/** Lines that have been written so far. */
let written = 0;

const prefab = (
  <node name="speech" scale={0}>
    <node name="bubble">
      <Sprite
        path="2d/ui/common/bubble"
        type="sliced"
        insets={{ left: 28, right: 28, top: 28, bottom: 28 }}
      />
      <node name="label" y={2} color={color('#2b2340')}>
        <Label />
      </node>
      <node name="picture" y={2}>
        <Sprite />
      </node>
    </node>
    <node name="tail">
      <Sprite path="2d/ui/common/bubbleTail" />
    </node>
  </node>
);

/**
 * A bubble above the scene, which goes with its speaker and stays on the screen. It is no child of his, so it is
 * never mirrored, turned or covered. Its node's origin is the tip of its tail.
 */
export class Bubble extends Component {
  /** It stays for good, so it leaves the screen with its speaker. */
  bLasting = false;
  /** An answer to a try, which the next one may replace. */
  bPassing = false;
  /** It belongs on the card of the win, on which no other is seen. */
  bOnCard = false;
  /** He has been hushed: it stays where it is, and nobody makes room for it. */
  bClosing = false;
  /** Its line has had its time. */
  bFading = false;
  /** What has been tried. */
  about: Node | null = null;
  line: Line = '';
  /** It has opened before the player did anything. */
  private _bOpening = false;
  private _speaker: Speaker = null!;
  private _stage: Node = null!;
  private _frame: SpeechFrame | null = null;
  private _body: Node = null!;
  private _tail: Node = null!;
  private _stance: Stance = STANCES[0];
  private _hidingFor = 0;
  /** On the screen. */
  private _box = new Rect();
  /** The later line is the one that is read. */
  private _turn = 0;
  private _writtenAt = 0;
  private _bTalkedOver = false;

  static open(speaker: Speaker): Bubble {
    const stage = stageOf(speaker.node);
    const layer = SpeechLayer.over(speaker.node) ?? stage;
    const node = layer.addChild(instantiate(prefab), ORDER);
    node.transient = true;
    const bubble = node.addComponent(Bubble);
    bubble._speaker = speaker;
    bubble._stage = stage;
    bubble._bOpening = stage instanceof mapBase && !stage.bTouched;
    bubble._frame = SpeechFrame.around(speaker.node);
    bubble._body = node.find('bubble')!;
    bubble._tail = node.find('tail')!;
    return bubble;
  }

  override onEnable(): void {
    app.events.on(GO_ON, this._takeBack, this);
  }

  override onDisable(): void {
    app.events.off(GO_ON, this._takeBack, this);
  }

  /** Who sent the player to the restart button was wrong. */
  private _takeBack(): void {
    if (isStartOver(this.line) && !this.bClosing) this._speaker.hush();
  }

  /** @param about what the player has tried now */
  makesWay(about?: Node): boolean {
    const bRead = stageTime(this.node) - this._writtenAt >= READ_TIME;
    const bElsewhere = !!about && !!this.about && about !== this.about;
    const bOver = bRead || bElsewhere;
    return this._bOpeningOver || (this.bPassing && bOver && !isStartOver(this.line));
  }

  /** The player has begun, and isn't watching a scene. */
  private get _bOpeningOver(): boolean {
    const stage = this._stage;
    const bBegun = stage instanceof mapBase && stage.bTouched && !stage.controls.isHeld;
    return this._bOpening && bBegun && !isStartOver(this.line);
  }

  /** This and `shrink` are to run on its node. */
  popUp(line: Line, seconds = POP): Action {
    const write = call(() => this._write(line));
    return seq(put({ scale: 0 }), write, scaleTo(seconds, 1).ease(backOut));
  }

  shrink(seconds = POP): Action {
    return seq(
      call(() => (this.bFading = true)),
      scaleTo(seconds, 0).ease(backIn),
    );
  }

  /** It is as large as the line needs. */
  private _write(line: Line): void {
    this._turn = ++written;
    this._writtenAt = stageTime(this.node);
    this.bFading = false;
    if (this._stage instanceof mapBase) this._stage.spokenAt = this._writtenAt;
    this._bTalkedOver = false;
    this._takeTheFrame();
    const label = this.node.find('label')!;
    const picture = this.node.find('picture')!;
    this.line = line;
    if (isStartOver(line)) app.events.emit(START_OVER);
    const fontSize = this._fontFor(line);
    const text = breakLines(wordsOf(line));
    Object.assign(label.getComponent(Label)!, { text, fontSize, lineHeight: fontSize + 6 });
    const bPicture = typeof line === 'object' && 'picture' in line;
    picture.active = bPicture;
    if (bPicture) {
      picture.getComponent(Sprite)!.path = line.picture;
      picture.scale = PICTURE / Math.max(picture.width, picture.height, 1);
    }
    const { width, height } = (bPicture ? picture : label).getBoundingBox();
    this._body.setContentSize(Math.max(2 * CORNER, width + 2 * PADDING.x), height + 2 * PADDING.y);
    this._chooseStance();
    this._follow();
  }

  private _fontFor(line: Line): number {
    if (isStartOver(line)) return FONT.startOver;
    if (!this.bOnCard || !(this._stage instanceof mapBase)) return FONT.usual;
    const shrinking = this._stage.winView.width / WIN_WINDOW.width;
    return Math.max(FONT.usual, Math.round(FONT_ON_CARD * shrinking));
  }

  /** A picture within the scene is small: what was said in passing there makes way for the next words. */
  private _takeTheFrame(): void {
    if (!this._frame) return;
    for (const { bPassing, line, _frame, _speaker } of this._others) {
      if (_frame === this._frame && bPassing && !isStartOver(line)) _speaker.hush();
    }
  }

  override lateUpdate(dt: number): void {
    this._hidingFor = this._isGood(this._stance) ? 0 : this._hidingFor + dt;
    const bInTheWay = this._hidingFor > PASSING || this._isTalkedOver;
    if (bInTheWay && !this.bClosing) this._chooseStance();
    this._follow();
  }

  private _follow(): void {
    const { node, _body: body, _tail: tail, _speaker: speaker } = this;
    const { at, tip, box, bBelow } = this._placeIn(this._stance);
    const { left, right } = this._room;
    const bGone = at.x < left - CORNER || at.x > right + CORNER || at.y > screen.height + FLOWN_OFF;
    this._box = box;
    this._bTalkedOver = (this._bTalkedOver && !this.bLasting) || this._isTalkedOver;
    const bFree = !this._bTalkedOver && !this._isOver;
    const bSeen = speaker.node.activeInScene && !(this.bLasting && bGone) && bFree;
    node.opacity = bSeen ? 255 : 0;
    node.worldPosition = screenToWorld(node, tip);
    const up = bBelow ? -1 : 1;
    const shift = box.center.x - tip.x;
    body.setPosition(shift, up * (TAIL + body.height / 2));
    const away = speaker.side === 'left' ? 1 : -1;
    const lean = Math.abs(shift) > 8 ? Math.sign(shift) : away;
    tail.setPosition(8 * lean, up * 15);
    tail.setScale(lean, up);
  }

  private get _isOver(): boolean {
    return !this.bOnCard && this._stage instanceof mapBase && this._stage.bHushed;
  }

  /** Whose lines are open beside this one. */
  private get _others(): Bubble[] {
    const bubbles = this.node.parent!.children.flatMap((it) => it.getComponent(Bubble) ?? []);
    const isOpen = ({ node, bClosing }: Bubble) => !bClosing && node.opacity > 0 && node.scale > 0;
    return bubbles.filter((it) => it !== this && isOpen(it));
  }

  /**
   * Somebody has spoken since, in the same place: this one moves aside, or vanishes where there is no room. Nobody
   * talks over what sends the player to the restart button.
   */
  private get _isTalkedOver(): boolean {
    const rank = (it: Bubble) => it._turn + (isStartOver(it.line) ? written : 0);
    return this._others.some((it) => rank(it) > rank(this) && clash(it._box, this._box));
  }

  private get _room(): Room {
    const bPads = !!this._scene && !!KINDS[this._scene.stageType].bPads;
    // The buttons have left when the card opens.
    const top = this.bOnCard ? { top: screen.height } : {};
    return { ...wholeRoom(bPads), ...top, ...this._frame?.sides };
  }

  /** Not everybody speaks in a level. */
  private get _scene(): vGameScene | null {
    return this._stage instanceof mapBase ? sceneOf(this._stage) : null;
  }

  private _placeIn(stance: Stance): Place {
    return placeBubble(this._speaker, this._body, this._room, stance);
  }

  private _chooseStance(): void {
    const others = this._others.map(({ _box }) => _box);
    const good = STANCES.filter((stance) => this._isGood(stance));
    const isFree = (stance: Stance) => {
      const place = this._placeIn(stance);
      return !others.some((box) => clash(box, place.box)) && !this._isCutOff(place);
    };
    this._stance = good.find(isFree) ?? good[0] ?? STANCES[0];
    this._hidingFor = 0;
  }

  /** What lies between him and his words would seem to say them. */
  private _isCutOff({ at, tip }: Place): boolean {
    const gap = new Rect(tip.x, at.y, 0, tip.y - at.y);
    return gap.height > 0 && hidesWords(gap, this._speaker.node);
  }

  private _isGood(stance: Stance): boolean {
    const { box } = this._placeIn(stance);
    return !this._isUnderPad(box) && !hidesWords(box, this._speaker.node);
  }

  /** The pads lie above all words. Not every scene has them. */
  private _isUnderPad(box: Rect): boolean {
    const pads = this._scene?.pads;
    return PAD_KEYS.some((key) => {
      const pad = pads?.serving(key);
      return !!pad?.activeInScene && screenBoxOf(pad).intersects(box);
    });
  }
}

const clash = (a: Rect, b: Rect): boolean =>
  Math.min(a.xMax, b.xMax) - Math.max(a.x, b.x) > TOUCH &&
  Math.min(a.yMax, b.yMax) - Math.max(a.y, b.y) > TOUCH;
