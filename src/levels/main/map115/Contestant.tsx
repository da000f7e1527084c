import {
  type Action,
  backOut,
  call,
  delay,
  instantiate,
  type Node,
  type PrefabElement,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { animate, cutScene, Picture, say, stageTime } from '@/level/kit';

/** Seconds for which anger lasts, and within which a second poke counts as one. */
const ANGER = 3;
const PATIENCE = 1;
/** Seconds of a grumble. */
const GRUMBLE = 0.8;

type Range = readonly [least: number, most: number];

export interface Nature {
  /** Who is shown on a button. */
  icon: PrefabElement;
  calm: Range;
  angry: Range;
  /** What is said to each poke that is put up with. */
  warnings?: readonly string[];
  /** And to the one after those. */
  fury?: string;
  /** How he stands when his anger has passed by itself. */
  sulk?: string;
}

/** Anybody who can be sent to the machine, and how hard he hits just now. */
export class Contestant {
  /** What counts when one is dropped on another. */
  readonly area: Node;
  /** He is at the machine, and keeps his anger until he is back. */
  _bAction = false;

  private readonly _mark: Node;
  private _clickCount = 0;
  private _lastClickTime = 0;
  private _cooling: Action | null = null;

  constructor(
    readonly node: Node,
    readonly nature: Nature,
  ) {
    this.area = node.addChild(instantiate(<node name="nodeArea" y={44} width={50} height={88} />));
    this._mark = node.addChild(
      instantiate(
        <Picture name="nodeAngry" path="2d/map115/angry" x={30} y={100} active={false} />,
      ),
    );
  }

  get isAngry(): boolean {
    return this._mark.active;
  }

  score(): number {
    return Tools.random(...this.nature[this.isAngry ? 'angry' : 'calm']);
  }

  poke(): void {
    if (this.isAngry) return;
    const { warnings = [] } = this.nature;
    if (this._clickCount >= warnings.length) {
      this._flareUp();
      return;
    }
    const now = stageTime(this.node);
    if (now - this._lastClickTime > PATIENCE) this._clickCount = 0;
    this._lastClickTime = now;
    animate(this.node, 'shafa_shengqi');
    this._cool(GRUMBLE);
    this._say(warnings[this._clickCount++]);
  }

  private _say(words: string): void {
    const how = { hold: 0.6, passing: true, about: this.node };
    cutScene(this.node.parent!, say(this.node, words, how));
  }

  calmDown(pose = 'idle'): void {
    this._mark.active = false;
    animate(this.node, pose);
  }

  private _flareUp(): void {
    const mark = this._mark;
    this._clickCount = 0;
    mark.active = true;
    mark.scale = 0;
    mark.runAction(scaleTo(0.3, 1).ease(backOut));
    animate(this.node, 'shengqi_idle');
    this._cool(ANGER, this.nature.sulk);
    if (this.nature.fury) this._say(this.nature.fury);
  }

  private _cool(seconds: number, pose?: string): void {
    if (this._cooling) this.area.stopAction(this._cooling);
    this._cooling = this.area.runAction(
      seq(
        delay(seconds),
        call(() => this._bAction || this.calmDown(pose)),
      ),
    );
  }
}
