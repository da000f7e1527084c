import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  jumpTo,
  Label,
  type Node,
  on,
  seq,
  tweenBy,
  until,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  type CutScene,
  cutScene,
  type Draggable,
  dragAndDrop,
  overlaps,
  remark,
  standsOn,
  TRIED,
  wobble,
} from '@/level/kit';

/** px/s² with which the cloud sinks under the hero, and px/s with which it comes back without him. */
const SINK = 60;
const RETURN = 160;
/** Height of his feet above the cloud up to which he stands on it. */
const STEP = 10;
/** Pixels that a pull has to move the island before its door complains. */
const JOLT = 25;
/** Its height from which on he can jump onto it. */
const IN_REACH = 20;
/** Pixels that a word of the title hops, and falls. */
const HOP = 50;
const PLUNGE = 100;
/** What is said to a word of the title that is stuck on somebody. */
const LABELS = {
  soar: { hero: '贴上“飞跃”，\n也没长出翅膀……', island: '再“飞跃”，\n你更够不着啦~' },
  fall: { hero: '别往我头上贴！', island: '光贴标签没用，\n我又不识字~' },
};
/** It speaks so while he stands on it. */
const UNDER_IT = { below: true, at: { x: 0, y: -64 } };

/** 飞跃还是坠落 No cloud flies him up to the island. It is the island that has to come down. Then he can soar. */
export class map033 extends mapBase {
  nodeBubble = bind();
  nodeDoorEnd = bind();
  nodeIsland = bind();
  nodeLift = bind();

  private _restY = 0;
  private _speed = 0;
  /** A word of the title is doing what it says. */
  private _show: CutScene | null = null;
  private readonly _words: Draggable[] = [];
  /** The door says what it thinks of the island's new place. */
  private _verdict: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._restY = this.nodeLift.y;
    registerTouchHandler(this.nodeIsland, this.onTouchIsland, this);
    const [soar, fall] = [this.find('soar')!, this.find('fall')!];
    const hop = () => on(soar, jumpTo(0.6, soar.x, soar.y, HOP));
    this._loosen(soar, LABELS.soar, () => this._act(hop(), '我又没长翅膀……'));
    this._loosen(fall, LABELS.fall, () => this._act(plunge(fall), '坠落的要不是我，\n倒也行……'));
    cutScene(
      this,
      until(() => standsOn(this._role, this.nodeIsland) && !this._isWordAway),
      call(() => this._answerTitle(soar, fall)),
    );
  }

  // --- the title

  /** It can be stuck onto this and that, which has its opinion, and goes back. */
  private _loosen(word: Node, { hero, island }: (typeof LABELS)['soar'], onTap: () => void): void {
    const { nodeRole, nodeIsland } = this;
    const onMiss = () => {
      if (overlaps(word, nodeRole)) remark(nodeRole, hero);
      else if (overlaps(word, nodeIsland)) remark(this.nodeDoorEnd, island);
    };
    const when = () => !this._show?.isPlaying && !this._isWordAway;
    this._words.push(dragAndDrop(word, { when, onTap, onMiss }));
  }

  /** One of them is in a hand, or on its way back: its place in the line isn't where it is. */
  private get _isWordAway(): boolean {
    return this._words.some(({ isHeld }) => isHeld);
  }

  private _act(trick: Action, thought: string): void {
    if (this._show?.isPlaying) return;
    this._show = cutScene(this, trick);
    remark(this.nodeRole, thought);
  }

  /** It has been no question of one or the other. */
  private _answerTitle(soar: Node, fall: Node): void {
    this._show?.stop();
    for (const word of this._words) word.enabled = false;
    this.find('or')!.getComponent(Label)!.text = '才能';
    const { y } = this.find('or')!;
    this._show = cutScene(
      this,
      all(on(soar, jumpTo(0.4, fall.x, y, HOP)), on(fall, jumpTo(0.4, soar.x, y, -HOP))),
    );
  }

  // --- the island

  /** Up and down is all that it does. */
  onTouchIsland(event: EventTouchEx): void {
    // What the door still has to say is of a place that it leaves.
    if (event.name !== 'moved') this._verdict?.stop();
    const start = event.getStartLocation();
    const { x, y } = event.getLocation();
    const way = y - start.y;
    const isAside = event.isPull() && Math.abs(x - start.x) > Math.abs(way);
    if (isAside) remark(this.nodeDoorEnd, '别往边上拽，\n我晕船！');
    else if (event.isClick()) this.nodeDoorEnd.emit(TRIED);
    else if (way > JOLT) remark(this.nodeDoorEnd, '再高就缺氧了！');
    else if (way < -JOLT && event.name === 'moved') remark(this.nodeDoorEnd, '啊——坠落啦！');
    else if (way < -JOLT) this._judgeFall();
  }

  /** The door has its scream out first. */
  private _judgeFall(): void {
    const words = this.nodeIsland.y > IN_REACH ? '就这？\n还够不着~' : '行行行，\n进来吧';
    this._verdict = cutScene(
      this,
      until(() => remark(this.nodeDoorEnd, words)),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._isLoaded) this._sink(dt);
    else this._return(dt);
  }

  private _sink(dt: number): void {
    this._speed += SINK * dt;
    this.nodeLift.y -= this._speed * dt;
    remark(this.nodeBubble, '超重啦！', 1.4, UNDER_IT);
  }

  private _return(dt: number): void {
    this._speed = 0;
    this.nodeLift.y += Tools.clampf(this._restY - this.nodeLift.y, -RETURN * dt, RETURN * dt);
  }

  private get _isLoaded(): boolean {
    const { nodeRole, nodeLift } = this;
    const isAbove = Math.abs(nodeRole.x - nodeLift.x) < nodeLift.width * 0.4;
    return isAbove && Math.abs(nodeRole.y - nodeLift.y) < STEP;
  }
}

/** It drops, thinks it over and climbs back. */
const plunge = (word: Node): Action =>
  seq(
    on(word, tweenBy(0.35, { y: -PLUNGE }).ease(easeIn(2))),
    call(() => wobble(word)),
    delay(0.4),
    on(word, tweenBy(0.8, { y: PLUNGE })),
  );
