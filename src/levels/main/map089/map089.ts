import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  jumpTo,
  meanwhile,
  type Node,
  on,
  scaleTo,
  seq,
  tweenTo,
  until,
  type Vec2,
} from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  clearRolePhysic,
  cutScene,
  Draggable,
  dragAndDrop,
  flyTo,
  GROUND_Y,
  lose,
  onTap,
  overlaps,
  pose,
  rattle,
  remark,
  say,
  sound,
  startOver,
  TRIED,
  win,
  wobble,
} from '@/level/kit';
import { rise, Wing } from './Wing';

/** Between which x the lock spits a key out, and where a key lies. */
const SPAT = { from: 250, to: 300, y: GROUND_Y + 19 };
/** Pixels above his feet at which a wing takes the hero, and the seconds of his flight. */
const HERO_FLIGHT = { grip: 118, seconds: 2.5 };
const SOUND = { keyhole: 271, flight: 193 };

/** 自由飞翔 Neither key fits. But what carries a key can carry a lock. */
export class map089 extends mapBase {
  nodeWing = bindSeries(Wing);
  nodeKey = bindSeries();
  nodeKeyParent = bind();
  nodeLock = bind();
  nodeLockPos = bind();
  nodeLockWindPos = bind();
  nodeDoorFalse = bind();
  nodeDoorWindPos = bind();

  _bUnlocked = false;
  /** The wing that has taken hold of each thing. */
  readonly _nodeWing = new Map<Node, Wing>();
  private readonly _keysInFlight = new Set<Node>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [i, wing] of this.nodeWing.entries()) {
      wing.patrol(delay(0.5 * (i + 1)));
      this._letCatch(wing, this.nodeKey[i]);
      onTap(this.nodeKey[i], () => this.playKeyToDoor(i));
    }
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    const { nodeRole: hero } = this;
    cutScene(
      this,
      until(() => this.nodeWing.every((wing) => wing.isGone)),
      delay(2),
      until(() => !this._bUnlocked && !this._nodeWing.has(hero)),
      say(hero, startOver('翅膀都飞走了，重来吧'), { hold: 3 }),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded()) this.updateWing();
  }

  updateWing(): void {
    const carrier = this._nodeWing.get(this.nodeRole);
    if (carrier) carrier.node.x = this.nodeRole.x;
    const touched = this.nodeKey.findIndex((key) => overlaps(this.nodeRole, key));
    if (touched >= 0) this.playKeyToDoor(touched);
  }

  /** He is at the exit. */
  onMsgGameMap1(): void {
    if (!this._bUnlocked) rattle(this.nodeLock);
  }

  // --- the keys

  playKeyToDoor(index: number): void {
    const key = this.nodeKey[index];
    if (this._keysInFlight.has(key)) return;
    this._keysInFlight.add(key);
    key.stopAllActions();
    key.moveInto(this.nodeKeyParent);
    this._sendAway(this.nodeWing[index]);

    key.runAction(
      seq(
        flyTo(this.nodeLockPos.position),
        sound(SOUND.keyhole),
        scaleTo(0.2, 0),
        call(() => this._refuseKey()),
        delay(0.2),
        all(scaleTo(0.2, 1), jumpTo(0.5, Tools.random(SPAT.from, SPAT.to), SPAT.y, 50)),
        call(() => this._keysInFlight.delete(key)),
      ),
    );
  }

  private _refuseKey(): void {
    if (this._bUnlocked) return;
    rattle(this.nodeLock, undefined, 8);
    remark(this.nodeLock, '呸！我哪儿也不去');
  }

  playKeyToGround(key: Node): void {
    key.moveInto(this.nodeKeyParent);
    key.runAction(tweenTo(0.5, { y: SPAT.y }).ease(easeIn(1.5)));
  }

  // --- the wings

  private _letCatch(wing: Wing, key: Node): void {
    const { node } = wing;
    const takes = (at: Node, lift: () => Action[]) => ({
      at,
      when: () => !this._nodeWing.has(at),
      onDrop: () => {
        this._nodeWing.set(at, wing);
        cutScene(this, sound(SOUND.flight), ...lift());
      },
    });
    dragAndDrop(node, {
      threshold: 50,
      miss: 'stay',
      onTap: () => {
        wobble(node);
        node.emit(TRIED);
      },
      onStart: () => {
        node.stopAllActions();
        this.playKeyToGround(key);
      },
      targets: [
        takes(this.nodeLock, () => this._unlock(wing)),
        takes(this.nodeDoorFalse, () => [
          this._lift(wing, this.nodeDoorFalse, this.nodeDoorWindPos.worldPosition),
        ]),
        takes(this.nodeRole, () => this._liftHero(wing)),
      ],
      onMiss: () => this._sendAway(wing),
    });
  }

  private _sendAway(wing: Wing): void {
    wing.node.removeComponent(Draggable);
    wing.flyAway();
  }

  private _lift(wing: Wing, load: Node, grip: Vec2, seconds?: number): Action {
    wing.node.worldPosition = grip;
    wing.flyAway(seconds);
    return on(load, rise(seconds));
  }

  /** Who stands in the doorway already needn't step out and in again. */
  private _unlock(wing: Wing): Action[] {
    this._bUnlocked = true;
    return [
      meanwhile(this._lift(wing, this.nodeLock, this.nodeLockWindPos.worldPosition)),
      delay(0.8),
      until(() => overlaps(this.nodeRole, this.nodeLockPos)),
      win(),
    ];
  }

  private _liftHero(wing: Wing): Action[] {
    const { nodeRole: hero } = this;
    const { x, y } = hero.worldPosition;
    const { grip, seconds } = HERO_FLIGHT;
    clearRolePhysic(hero);
    this._role.spendJump();
    return [pose(hero, 'jump02'), this._lift(wing, hero, { x, y: y + grip }, seconds), lose()];
  }
}
