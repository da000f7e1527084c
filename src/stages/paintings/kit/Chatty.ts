import {
  Component,
  call,
  delay,
  destroySelf,
  type Node,
  Sprite,
  screenBoxOf,
  seq,
  tweenFloat,
} from '@/engine';
import { Tools } from '@/framework';
import { remark, Speech, wobble } from '@/level/kit';
import { screen } from '@/shell/frame/screen';
import { cutOut } from './cutOut';

const THANKS_AFTER = 0.7;

/** Pixels of the screen's lower edge that a panel covers. */
const PANEL = 120;

const HOP_TIME = 0.6;
const HOPS = 2;
/** Share of its height that it hops, and the pixels between which that stays. */
const HOP = { share: 0.12, least: 5, most: 12 };
/** How much of the painting gives way around it, in its own sizes. */
const AROUND = 1.5;

/** Has a word for whoever taps it, and hops. */
export class Chatty extends Component {
  says = '';
  /** What it says from when it has got what it wished for. */
  thanks = '';
  /** The painting in which it is drawn. */
  canvas: Node | null = null;

  private _bHops = false;
  private _bTalks = false;

  answer(): void {
    this._speak();
    wobble(this.node);
    this.hop();
  }

  /** Its wish has come true. */
  thank(): void {
    if (!this.thanks) return;
    this.says = this.thanks;
    this.node.runAction(
      seq(
        delay(THANKS_AFTER),
        call(() => this._speak()),
      ),
    );
  }

  /** One at a time: their bubbles would be in each other's way. */
  private _speak(): void {
    for (const other of this.canvas!.parent!.getComponentsInChildren(Chatty)) {
      if (other !== this) other.hush();
    }
    remark(this.node, this.says);
    this._bTalks = true;
  }

  hush(): void {
    if (!this._bTalks) return;
    this._bTalks = false;
    this.node.getComponent(Speech)?.hush();
  }

  /** Nobody goes on talking from behind the panel, or from beyond the screen. */
  override update(): void {
    if (this._bTalks && !isInSight(this.node)) this.hush();
  }

  /** What is painted can't leave the painting, so that stretches around it. Who stands on a part of it isn't in it. */
  hop(): void {
    const { canvas } = this;
    if (this._bHops || !canvas || this.node.parent !== canvas.parent) return;
    this._bHops = true;
    const cutting = cut(canvas, this.node);
    const sprite = cutting.getComponent(Sprite)!;
    const height = Tools.clamp(this.node.height * HOP.share, HOP.least, HOP.most);
    const hop = tweenFloat(HOP_TIME, 0, 1, (share) => {
      const y = height * (1 - share) * Math.abs(Math.sin(share * HOPS * Math.PI));
      sprite.push = { x: 0, y };
    });
    const land = call(() => {
      this._bHops = false;
    });
    cutting.runAction(seq(hop, land, destroySelf()));
  }
}

function isInSight(node: Node): boolean {
  const { xMin, xMax, yMin, yMax } = screenBoxOf(node);
  const beside = (screen.fullWidth - screen.width) / 2;
  return xMax > -beside && xMin < screen.width + beside && yMax > PANEL && yMin < screen.height;
}

/** A soft copy of what the canvas shows at a node beside it and around, laid exactly over the original. */
function cut(canvas: Node, { x, y, width, height }: Node): Node {
  return cutOut(canvas, [
    canvas.width / 2 + x,
    canvas.height / 2 - y,
    width * AROUND,
    height * AROUND,
  ]);
}
