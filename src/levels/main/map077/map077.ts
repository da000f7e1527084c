import { CircleCollider, call, delay, fadeOut, later, on, put, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { appear, cutScene, flyTo, hit, play, setBodily, sound, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Prankster } from './Prankster';

/** Pixels beyond the edge of the screen at which the world begins anew. */
const SEAM = 200;
const DOOR_KICK_SOUND = 172;
const RUN_UP_SOUND = 129;

/** 《关于地球的形状和邻居家捣蛋小鬼的故事》. He kicks the door from under the key. The world is round: get behind him. */
export class map077 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();
  nodePosFalse = bind();
  nodeKey = bind();
  nodeRoleMonster = bind(Prankster);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onGameMsgMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onGameMsgMap2,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this.updateRole();
  }

  updateRole(): void {
    const hero = this.nodeRole;
    const seam = mgrDirector.width / 2 + SEAM;
    if (Math.abs(hero.x) >= seam) hero.x = -Math.sign(hero.x) * (seam - 1);
  }

  /** The hero has touched the key. */
  onGameMsgMap1(): void {
    const prankster = this.nodeRoleMonster;
    this.playKeyAction();
    if (prankster.isGone) return;
    const kicked = call(() => this.playDoorFalseAction());
    prankster.playMonsterAction(this.nodeDoorFalse, kicked);
  }

  /** The hero has got at the prankster. */
  onGameMsgMap2(): void {
    this.controls.releaseAll();
    cutScene(this, sound(RUN_UP_SOUND), play(this.nodeRole, 'timen', 'idle'));
    this.nodeRoleMonster.kickAway();
  }

  /** It can't be caught in flight: the door would be kicked again before it has landed. */
  playKeyAction(): void {
    const { nodeKey: key, nodeRoleMonster: prankster } = this;
    setBodily(key, false);
    cutScene(
      this,
      on(key, flyTo(this.nodePosFalse, { seconds: [0.8, 1] })),
      later(() => (prankster.isGone ? this._unlock() : [delay(0.2)])),
      call(() => setBodily(key, true)),
    );
  }

  private _unlock() {
    const { nodeKey: key, nodeDoorFalse: locked, nodeDoorEnd: exit } = this;
    const selfCollider = key.getComponent(CircleCollider);
    const tell = (id: GameMsgIds) =>
      call(() => this.sendMsg<string>(GameMsgStrs[id], { selfCollider }));
    return [
      on(key, scaleTo(0.2, 0)),
      tell(GameMsgIds.keyOpenDoor1),
      call(() => Object.assign(exit, { x: locked.x, scaleX: locked.scaleX })),
      appear(exit),
      on(locked, fadeOut(0.2)),
      vanish(locked, key),
      tell(GameMsgIds.keyOpenDoor),
    ];
  }

  playDoorFalseAction(): void {
    const { nodeDoorFalse: door } = this;
    const { x, y } = door;
    cutScene(
      this,
      sound(DOOR_KICK_SOUND),
      hit(door),
      on(door, flyTo({ x: -x, y }, { lift: 300 }), put({ scaleX: x < 0 ? 1 : -1 })),
    );
  }
}
