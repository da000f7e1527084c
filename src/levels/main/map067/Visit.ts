import {
  all,
  Component,
  call,
  delay,
  jumpTo,
  meanwhile,
  type Node,
  on,
  scaleTo,
  seq,
  tweenBy,
  tweenTo,
} from '@/engine';
import type { DoorLeaf } from '@/level/components/DoorLeaf';
import {
  cutScene,
  dragAndDrop,
  GROUND_Y,
  hush,
  onTap,
  play,
  say,
  sound,
  vanish,
} from '@/level/kit';
import { GOD_SOUND, holdOut, rise } from '@/sets/riverGod';

/** Height of the god above the foot of his column while he is under water. */
const SUNK = 35;
/** Pixels of a pull that takes him off the water. */
const PULL = 30;
const BOUNDS = { left: -470, right: 470, bottom: -250, top: 70 };

/** One river god's call: he rises on a column of water, which is this node, and offers two things. */
export class Visit extends Component {
  god: Node = null!;
  figure: Node = null!;
  column: Node = null!;
  offers: Node[] = [];
  door: DoorLeaf = null!;
  /** Seconds of his rise, the pace of his figure meanwhile, and his height on the column. */
  seconds = 0;
  pace = 1;
  top = 0;
  /** Share of its size to which a present shrinks on its way into the door. */
  shrinks = 0.3;
  /** What he says when he is up, and when he is pulled off. */
  greeting = '';
  protest = '';

  private _riverBed = 0;
  private _bRisen = false;
  private _bChosen = false;
  private _bDragged = false;

  /** He has sunk with his presents, and never comes back. */
  get isOver(): boolean {
    return this._bChosen && !this._bDragged;
  }

  rise(onDraggedOut: () => void, onSwallowed: () => void): void {
    const { node, god, figure, column, offers, seconds } = this;
    const level = node.parent!;
    this._riverBed = node.y;
    god.y = SUNK;
    for (const offer of offers) onTap(offer, () => this._give(offer, onSwallowed));
    cutScene(
      level,
      sound(GOD_SOUND),
      play(column, 'pqchuxian', 'pq01'),
      ...offers.map((offer) => meanwhile(holdOut(offer, seconds - 0.1))),
      rise(
        [figure, column],
        this.pace,
        all(
          on(god, tweenTo(seconds, { y: this.top })),
          on(node, tweenTo(seconds, { y: GROUND_Y })),
        ),
      ),
      call(() => this._letLoose(onDraggedOut)),
      say(figure, this.greeting, { stays: true }),
    );
  }

  /** The column gives a last heave and goes. */
  subside(): void {
    this.node.runAction(seq(tweenBy(0.1, { y: 20 }), this._sink()));
  }

  private _sink() {
    return tweenTo(0.5, { y: this._riverBed });
  }

  private _letLoose(onDraggedOut: () => void): void {
    this._bRisen = true;
    this.god.moveInto(this.node.parent!);
    const drag = dragAndDrop(this.god, {
      when: () => this._bDragged || !this._bChosen,
      threshold: PULL,
      bounds: BOUNDS,
      miss: 'stay',
      solid: true,
      onStart: () => {
        if (this._bDragged) return;
        this._bDragged = true;
        drag.rules.threshold = 0;
        cutScene(
          this.node.parent!,
          play(this.figure, 'anger'),
          say(this.figure, this.protest, { hold: 1.8 }),
          play(this.figure, 'idle02'),
        );
        onDraggedOut();
      },
    });
  }

  /** The door swallows whatever is chosen. */
  private _give(gift: Node, onSwallowed: () => void): void {
    if (!this._bRisen || this._bChosen) return;
    this._bChosen = true;
    const { node, door } = this;
    gift.moveInto(node.parent!);
    cutScene(
      node.parent!,
      hush(this.figure),
      vanish(gift.children[0], ...this.offers.filter((offer) => offer !== gift)),
      meanwhile(
        delay(0.3),
        call(() => door.doOpen()),
      ),
      on(gift, all(jumpTo(0.5, door.node.x, door.node.y + 50, 200), scaleTo(0.5, this.shrinks))),
      vanish(gift),
      call(() => door.doClose()),
      call(onSwallowed),
    );
    if (this._bDragged) return;
    this.god.moveInto(node);
    node.runAction(this._sink());
  }
}
