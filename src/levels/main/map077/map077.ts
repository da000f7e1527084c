import {
  type Action,
  CircleCollider,
  call,
  delay,
  fadeOut,
  hide,
  later,
  on,
  put,
  scaleTo,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  act,
  appear,
  cutScene,
  face,
  flyTo,
  GROUND_Y,
  hit,
  hopTo,
  lastWord,
  play,
  playOnce,
  remark,
  setBodily,
  sound,
  TRIED,
  vanish,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { screen } from '@/shell/frame/screen';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Prankster } from './Prankster';

/** Pixels beyond the edge of the screen at which the world begins anew. */
const SEAM = 200;
/** Of the globe: there is room for words under the title. */
const AT_POLE = { at: { x: 0, y: 140 } };
const DOOR_KICK_SOUND = 172;
const RUN_UP_SOUND = 129;

/** Of the prankster who comes back: pixels from the middle of the world, and from the exit to where he lands. */
const ROUND_TRIP = { from: 640, beside: 190 };

/** 《关于地球的形状和邻居家捣蛋小鬼的故事》. He kicks the door from under the key. The world is round: get behind him. */
export class map077 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();
  nodePosFalse = bind();
  nodeKey = bind();
  nodeGlobe = bind();
  nodeRoleMonster = bind(Prankster);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeGlobe.on(TRIED, () => remark(this.nodeRole, '原来地球是圆的'));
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
    const isOutOfSight = Math.abs(hero.x) > screen.fullWidth / 2 + hero.width;
    if (isOutOfSight) remark(this.nodeGlobe, '他绕到我背面啦', 0.8, AT_POLE);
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
    cutScene(this, act(playOnce(this.nodeRole, 'timen')));
    mgrSound.play(RUN_UP_SOUND);
    this.nodeRoleMonster.kickAway();
  }

  /** It can't be caught in flight: the door would be kicked again before it has landed. */
  playKeyAction(): void {
    const key = this.nodeKey;
    const stay = seq(
      delay(0.2),
      call(() => setBodily(key, true)),
    );
    setBodily(key, false);
    cutScene(
      this,
      on(key, flyTo(this.nodePosFalse, { seconds: [0.8, 1] })),
      later(() => (this.nodeRoleMonster.isGone ? this._unlock() : stay)),
    );
  }

  private _unlock(): Action {
    const { nodeKey: key, nodeDoorFalse: locked, nodeDoorEnd: exit } = this;
    const selfCollider = key.getComponent(CircleCollider);
    const tell = (id: GameMsgIds) =>
      call(() => this.sendMsg<string>(GameMsgStrs[id], { selfCollider }));
    return seq(
      on(key, scaleTo(0.2, 0)),
      tell(GameMsgIds.keyOpenDoor1),
      call(() => Object.assign(exit, { x: locked.x, scaleX: locked.scaleX })),
      appear(exit),
      on(locked, fadeOut(0.2), hide()),
      vanish(key),
      tell(GameMsgIds.keyOpenDoor),
    );
  }

  playDoorFalseAction(): void {
    const door = this.nodeDoorFalse;
    const { x, y } = door;
    cutScene(
      this,
      sound(DOOR_KICK_SOUND),
      hit(door),
      on(door, flyTo({ x: -x, y }, { lift: 300 }), put({ scaleX: x < 0 ? 1 : -1 })),
    );
  }

  /** He is back from his flight round the world, on the other side. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: exit } = this;
    const { node: prankster } = this.nodeRoleMonster;
    const from = -Math.sign(prankster.x) * ROUND_TRIP.from;
    const x = exit.x - Math.sign(exit.x) * ROUND_TRIP.beside;
    cutScene(
      this,
      delay(0.8),
      on(prankster, put({ x: from, y: 0 })),
      hopTo(prankster, this, { x, y: GROUND_Y, seconds: 1, height: 60 }),
      face(prankster, exit),
      play(prankster, 'idle'),
      lastWord(prankster, '飞了一圈……\n地球真是圆的', { at: { x: 0, y: 84 } }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 90, width: 660 };
  }
}
