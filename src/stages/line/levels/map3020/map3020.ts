import { call, delay, forever, moveBy, Node, on, PolylineCollider, RigidBody, seq } from '@/engine';
import { bind, NodeGroup } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { type CutScene, cutScene, figureOf, lose, play, sound, win } from '@/level/kit';
import { LineLevel, pointsOf, takeByTheGrip } from '@/stages/line/kit';

/** Blows of the opponent after which the hero is down. */
const BLOWS = 3;
/** Pixels and seconds of the step after each lunge. */
const STEP = { way: 100, seconds: 0.5 };
const LUNGE_SOUND = 132;
const BLOW = { popAt: 35 };
const WEAPON = 'weapon';

/** The stroke is the hero's sword, at half its size. The opponent's is very long. */
export class map3020 extends LineLevel {
  nodeRoleMonster = bind();
  nodePhysicLine = bind();
  nodeLineAreaTips = bind();
  nodeHilt = bind();

  override complaint = '';
  override taunt = ['CC_nodeRoleMonster', '那是剑？是牙签吧'] as const;
  override cheer = '一寸长，一寸强！';
  override waitTime = 7;
  private _count = 0;
  private _fencing: CutScene[] = [];

  private get _hand(): Node {
    return figureOf(this.nodeRole)!.getAttachedNode('chegngan2');
  }

  override init(): void {
    this.usePad(this.nodePhysicLine);
    this.nodeHilt.parent = this._hand;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(stroke: Node): void {
    this.nodeLineAreaTips.active = false;
    this._forge(stroke);
    const strike = seq(
      play(this.nodeRoleMonster, 'dd_badao', 'idle'),
      delay(1),
      call(() => this._onBlow()),
      delay(1),
    );
    const lunge = seq(
      sound(LUNGE_SOUND),
      call(() => this._role.playAni(['jj_atk2', 'jj_jump'], false)),
      delay(1),
      on(this.nodeRole, moveBy(STEP.seconds, STEP.way, 0)),
    );
    this._fencing = [strike, lunge].map((round) => cutScene(this, forever(round)));
  }

  /** The stroke goes into his hand as a mere picture, with a blade of its shape that feels what it touches. */
  private _forge(stroke: Node): void {
    stroke.removeComponent(PolylineCollider);
    stroke.removeComponent(RigidBody);
    stroke.parent = this._hand;
    takeByTheGrip(stroke);
    const weapon = stroke.addChild(new Node(WEAPON));
    weapon.group = NodeGroup.actor;
    weapon.addComponent(RigidBody, { type: 'static' });
    weapon.addComponent(PolylineCollider, {
      points: pointsOf(stroke),
      lineWidth: 20,
      sensor: true,
    });
  }

  /** Something has touched the opponent. */
  onMsgGameMap1({ otherCollider }: TriggerPayload = {}): void {
    if (this._bEnd || this._bDead || otherCollider?.node.name !== WEAPON) return;
    this._bEnd = true;
    this._halt();
    cutScene(this, this.strikeDown(this.nodeRoleMonster, BLOW), win(0.5));
  }

  private _onBlow(): void {
    this._count++;
    if (this._count === BLOWS) this.onDead();
  }

  onDead(): void {
    this.loseBy(this.strikeDown(this.nodeRole, BLOW), lose(0.5));
    this._halt();
  }

  private _halt(): void {
    for (const rounds of this._fencing) rounds.stop();
  }
}
