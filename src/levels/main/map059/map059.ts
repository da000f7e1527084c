import {
  type Action,
  all,
  call,
  delay,
  forever,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind, CustomTween } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  face,
  GROUND_Y,
  knockDown,
  lose,
  play,
  pose,
  vanish,
  warn,
} from '@/level/kit';
import { firework } from '@/sets/newYear';
import { Fuse } from './Fuse';

const THUD_SOUND = 252;

/** 易燃易爆炸. The fuse is too short for the way to the door, but it stretches. */
export class map059 extends mapBase {
  nodeLine = bind(Fuse);
  nodeBoomUp = bind();
  nodeGunYanhuaParent = bind();
  nodeSleep = bind();
  nodeAngry = bind();
  nodeWarning = bind();
  nodeBigMonsters = bind();
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();

  private _disaster: CutScene = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const snore = tweenTo(1, { scaleX: 1, scaleY: 1, opacity: 255 });
    this.nodeSleep.runAction(forever(seq(put({ scale: 0, opacity: 0 }), snore, delay(1))));
    this.controls.onFirstMove(() => this.nodeLine.light());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
    this._disaster = cutScene(
      this,
      until(() => this.nodeLine.isBurntOut),
      delay(0.3),
      this._blast(),
      this.playDead(),
    );
  }

  /** Who gets to the door before the sleepers are up has made it, blast or not. */
  onMsgGameEnd(): void {
    this.nodeLine.stop();
    this._disaster.stop();
  }

  private _blast(): Action {
    const sky = this.nodeGunYanhuaParent;
    return seq(
      vanish(this.nodeLine.tip),
      call(() => firework(sky, sky.worldPosition)),
      on(this.nodeBoomUp, moveBy(0.1, 0, -10), moveBy(0.3, 0, 10)),
      vanish(this.nodeSleep),
      ...this._monsters.map((monster) => play(monster, 'jingxia')),
      warn(this.nodeWarning, { scale: 0.5, hold: 0.1 }),
    );
  }

  playDead(): Action {
    const hero = this.nodeRole;
    return seq(
      call(() => this.cancelUserControl()),
      pose(hero, 'jingxia'),
      appear(this.nodeDoorFalse),
      vanish(this.nodeDoorEnd),
      ...this._monsters.flatMap((monster) => [face(monster, hero), play(monster, 'angry')]),
      on(this.nodeAngry, scaleTo(0.3, 1), delay(0.5), scaleTo(0.2, 0)),
      all(...this._monsters.map((monster, i) => this._drop(monster, i))),
      lose(0.1),
    );
  }

  /** The first one's thud throws the hero over. */
  private _drop(monster: Node, order: number): Action {
    const quake = [
      call(() => void CustomTween.shake1(this.getCameraNode(), 0.04)),
      knockDown(this.nodeRole, { pop: false, sound: THUD_SOUND }),
    ];
    return seq(
      delay(0.1 * order),
      play(monster, 'jump02'),
      on(monster, tweenTo(0.3, { y: GROUND_Y })),
      play(monster, 'angry'),
      ...(order === 0 ? quake : []),
    );
  }

  private get _monsters(): readonly Node[] {
    return this.nodeBigMonsters.children;
  }
}
