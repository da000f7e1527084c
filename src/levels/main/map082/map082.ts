import { call, delay, forever, moveBy, on } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  figureOf,
  fling,
  hit,
  lose,
  middleOf,
  onTapOrPull,
  play,
  puff,
  setBodily,
  sound,
  throughDoor,
} from '@/level/kit';
import { Scratching } from './Scratching';

/** px/s */
const MONSTER_SPEED = 400;
const CLOTH_SOUND = 180;

/** 障眼法. One door leads back, one is a cloth with a monster behind it, and one is painted over the exit. */
export class map082 extends mapBase {
  nodeDoorFalse = bind(GameDoor);
  nodeDoorFalseSpine1 = bind(GameDoor);
  nodeDoorFalse2 = bind();
  nodeClothDoor = bind();
  nodeMonster = bind();
  nodeDoorFalse3 = bind(Scratching);
  nodeDoorEnd = bind();

  private _teleport: CutScene | null = null;

  get isTeleporting(): boolean {
    return !!this._teleport?.isPlaying;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeDoorFalse2: cloth, nodeDoorFalse3: paint, nodeDoorEnd: exit } = this;
    this.nodeClothDoor.parent = figureOf(cloth)!.getAttachedNode('lian');
    onTapOrPull(cloth, () => this.onTouchDoorFalse2());
    setBodily(exit, false);
    paint.onBare = () => {
      setBodily(exit, true);
      puff(exit, middleOf(exit));
    };
    this.controls.refuseWhile(() => this.isTeleporting);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** He has walked into the first door. */
  onMsgGameMap1(): void {
    if (this.isTeleporting) return;
    const { nodeRole: hero, nodeDoorFalseSpine1: from, nodeDoorFalse: to } = this;
    this._teleport = cutScene(this, throughDoor(hero, from, to));
  }

  onTouchDoorFalse2(): void {
    const { nodeDoorFalse2: cloth, nodeMonster: monster } = this;
    figureOf(cloth)!.setAnimation('juan', false);
    cutScene(
      this,
      sound(CLOTH_SOUND),
      delay(1),
      play(monster, 'walk'),
      call(() => setBodily(monster, true)),
      on(monster, forever(moveBy(1, MONSTER_SPEED, 0))),
    );
  }

  /** The monster has run him over. */
  onMsgGameMap2(): void {
    cutScene(this, hit(this.nodeRole), fling(this.nodeRole, { to: 'right' }), lose(0.8));
  }
}
