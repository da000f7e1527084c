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
  Sprite,
  scaleTo,
  screenToWorld,
  seq,
  type Vec2,
  worldToScreen,
} from '@/engine';
import { Tools } from '@/framework';
import { START_OVER } from '@/level/startOver';
import { screen } from '@/shell/frame/screen';
import { stageOf } from '../actors/actor';
import { breakLines } from './breakLines';
import { isStartOver, type Line, wordsOf } from './Line';
import { SpeechFrame } from './SpeechFrame';
import { SpeechLayer } from './SpeechLayer';

/** Who sends the player to the restart button says it louder. */
const FONT = { usual: 26, startOver: 33 };
/** Room between the words and the edge of the bubble. */
const PADDING = { x: 26, y: 18 };
const TAIL = 22;
/** Seconds in which it opens, and closes. */
const POP = 0.3;
/** Pixels that the tail keeps from the round corners. */
const CORNER = 36;
/** A picture's longer side. */
const PICTURE = 64;
/** Pixels that it keeps from the edges of the screen; along the top are the buttons. */
const MARGIN = { side: 10, top: 76, bottom: 10 };
/** Pixels from the corners of the screen that the pads take up. They lie above all words. */
const PADS = { left: 260, right: 140, top: 140 };
/** Above all else in the level. */
const ORDER = 100;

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

/** Whom a bubble hangs on. */
export interface Speaker {
  readonly node: Node;
  /** Side to which the tail leans. */
  readonly side: 'left' | 'right';
  /** The tail is at the bubble's corner on that side, not under its middle: the bubble lies beside him. */
  readonly cornered: boolean;
  /** The places of the world at which the tail may point: above him, and where there is no room for that, below. */
  readonly above: Vec2;
  readonly below: Vec2;
  /** What is above him must stay in sight. */
  readonly bBelow: boolean;
}

/**
 * A bubble above the scene, which goes with its speaker and stays on the screen. It is no child of his, so it is
 * never mirrored, turned or covered. Its node's origin is the tip of its tail.
 */
export class Bubble extends Component {
  /** It stays for good, so it leaves the screen with its speaker. */
  bLasting = false;
  line: Line = '';
  private _speaker: Speaker = null!;
  private _frame: SpeechFrame | null = null;
  private _body: Node = null!;
  private _tail: Node = null!;

  static open(speaker: Speaker): Bubble {
    const layer = SpeechLayer.over(speaker.node) ?? stageOf(speaker.node);
    const node = layer.addChild(instantiate(prefab), ORDER);
    node.transient = true;
    const bubble = node.addComponent(Bubble);
    bubble._speaker = speaker;
    bubble._frame = SpeechFrame.around(speaker.node);
    bubble._body = node.find('bubble')!;
    bubble._tail = node.find('tail')!;
    return bubble;
  }

  /** This and `shrink` are to run on its node. */
  popUp(line: Line, seconds = POP): Action {
    const write = call(() => this._write(line));
    return seq(put({ scale: 0 }), write, scaleTo(seconds, 1).ease(backOut));
  }

  shrink(seconds = POP): Action {
    return scaleTo(seconds, 0).ease(backIn);
  }

  /** It is as large as the line needs. */
  private _write(line: Line): void {
    const label = this.node.find('label')!;
    const picture = this.node.find('picture')!;
    this.line = line;
    if (isStartOver(line)) app.events.emit(START_OVER);
    const fontSize = isStartOver(line) ? FONT.startOver : FONT.usual;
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
    this.lateUpdate();
  }

  override lateUpdate(): void {
    const { node, _body: body, _tail: tail, _speaker: speaker } = this;
    const { left, right, top, bottom } = { ...room(), ...this._frame?.sides };
    const above = worldToScreen(speaker.node, speaker.above);
    const tall = TAIL + body.height;
    const up = speaker.bBelow || above.y + tall > top ? -1 : 1;
    const tip = up > 0 ? above : worldToScreen(speaker.node, speaker.below);
    const bGone = this.bLasting && (tip.x < left - CORNER || tip.x > right + CORNER);
    node.opacity = speaker.node.activeInScene && !bGone ? 255 : 0;

    const x = Tools.clampf(tip.x, left + CORNER, right - CORNER);
    const half = body.width / 2;
    const bOverPads = x - half < left + PADS.left || x + half > right - PADS.right;
    const floor = bOverPads ? PADS.top : bottom;
    const y = up > 0 ? Math.max(tip.y, floor) : Tools.clampf(tip.y, bottom + tall, top);
    node.worldPosition = screenToWorld(node, { x, y });
    const away = speaker.side === 'left' ? 1 : -1;
    const middle = speaker.cornered ? x + away * (half - CORNER) : x;
    const shift = Tools.clampf(middle, left + half, right - half) - x;
    body.setPosition(shift, up * (TAIL + body.height / 2));
    const lean = Math.abs(shift) > 8 ? Math.sign(shift) : away;
    tail.setPosition(8 * lean, up * 15);
    tail.setScale(lean, up);
  }
}

/** The part of the screen in which bubbles may lie. */
function room() {
  const beside = (screen.fullWidth - screen.width) / 2 - MARGIN.side;
  const top = screen.height - MARGIN.top;
  return { left: -beside, right: screen.width + beside, top, bottom: MARGIN.bottom };
}
