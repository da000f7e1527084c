import {
  CircleCollider,
  type Collider,
  Component,
  type Contact,
  type Node,
  RigidBody,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { NoFoothold } from '@/level/hero/NoFoothold';
import { animate, cutScene, Figure, figureOf, hit, knockDown, LastWord, Retort } from '@/level/kit';

const BLOCKER_RADIUS = 36;
/** px/s of its leap, and by which it changes the flight of a ball. */
const LEAP = { x: -1500, y: 600 };
const SWAT = { x: -200, y: -300 };
const CRASH_SOUND = 172;
const LAST_WORD = {
  line: '我盖球，\n篮板盖我……',
  how: { at: { x: -24, y: 56 }, toThe: 'left' },
} as const;

/** The life of a `Blocker`. One leap is all that it has in it. */
export class Blocking extends Component {
  onSwat: () => void = () => {};
  onCrash: () => void = () => {};
  private _bLeaping = false;

  private get _body(): RigidBody {
    return this.node.getComponent(RigidBody)!;
  }

  leap(): void {
    this._bLeaping = true;
    this._body.type = 'dynamic';
    this._body.linearVelocity = LEAP;
    animate(this.node, 'dafen_idle');
    figureOf(this.node)!.setAttachment('shadow', null);
  }

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (!this._bLeaping) return;
    if (node.name === 'nodeBall') this._swat(node);
    else if (node.name === 'CC_nodeLanBan') this._crash();
  }

  /** Only floor and walls hold it up; what it does to a ball is its own doing. */
  override onPreSolve(contact: Contact, _self: Collider, { node }: Collider): void {
    contact.disabled = node.group !== NodeGroup.platform && !node.name.startsWith('wall');
  }

  private _swat(ball: Node): void {
    const body = ball.getComponent(RigidBody)!;
    this._bLeaping = false;
    body.linearVelocity = { x: body.linearVelocity.x + SWAT.x, y: SWAT.y };
    this._body.linearVelocity = { x: LEAP.x / 2, y: 0 };
    animate(this.node, 'dance');
    cutScene(this.node, hit(ball, { scale: 0.6 }));
    this.onSwat();
  }

  private _crash(): void {
    const { node } = this;
    this._bLeaping = false;
    this._body.linearVelocity = { x: 0, y: 0 };
    cutScene(node, knockDown(node, { sound: CRASH_SOUND }));
    figureOf(node)!.node.addComponent(LastWord, LAST_WORD);
    this.onCrash();
  }
}

/** Waits where it is put, by its middle, until it is told to `leap`. */
export const Blocker = () => (
  <node name="nodeMonster">
    <RigidBody type="static" gravityScale={6} fixedRotation bullet />
    <CircleCollider radius={BLOCKER_RADIUS} friction={3} />
    <Blocking />
    <NoFoothold />
    <Figure name="nodeMonsterSpine" who="monster" y={-BLOCKER_RADIUS} facesLeft>
      <Retort line="来一个，盖一个！" />
    </Figure>
  </node>
);
