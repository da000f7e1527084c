import {
  call,
  delay,
  forever,
  jumpBy,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  type Node,
  on,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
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
  Retort,
  remark,
  say,
  setBodily,
  sound,
  throughDoor,
} from '@/level/kit';
import { Scratching } from './Scratching';

/** px/s */
const MONSTER_SPEED = 400;
const CLOTH_SOUND = 180;
const OUT_OF_SIGHT = 600;
/** Pixels from a door's middle within which he tries it. */
const AT_THE_DOOR = 30;

/** Where the rabbit dances once the card of the win is open: so far before the exit. */
const BESIDE_EXIT = { x: 105, hop: 26, sound: 141 };

const BACK_AGAIN = ['怎么又回来了？', '这门是个圈套！', '再走我就晕了……'];

/** 障眼法. One door leads back, one is a cloth with a monster behind it, and one is painted over the exit. */
export class map082 extends mapBase {
  nodeDoorFalse = bind(GameDoor);
  nodeDoorFalseSpine1 = bind(GameDoor);
  nodeDoorFalse2 = bind();
  nodeClothDoor = bind();
  nodeMonster = bind();
  nodeDoorFalse3 = bind(Scratching);
  nodeDoorEnd = bind();
  nodeRabbit = bind();

  private _teleport: CutScene | null = null;
  private _returns = 0;
  private _bClothHangs = true;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeDoorFalse2: cloth, nodeDoorFalse3: paint, nodeDoorEnd: exit } = this;
    this.nodeClothDoor.parent = figureOf(cloth)!.getAttachedNode('lian');
    onTapOrPull(cloth, () => this.onTouchDoorFalse2());
    setBodily(exit, false);
    paint.onBegun = () => remark(this.find('paintPot')!, '喂！\n我刚刷好的！');
    paint.onBare = () => {
      setBodily(exit, true);
      puff(exit, middleOf(exit));
    };
    this._remarkAt(cloth, '这门怎么软趴趴的？', () => this._bClothHangs);
    this._remarkAt(cloth, '原来是他家……\n没有后门', () => this._hasRunOff());
    this._remarkAt(paint.node, '一股油漆味……', () => paint.node.active);
    this.controls.refuseWhile(() => this._teleport?.isPlaying);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  private _remarkAt(door: Node, line: string, isThere: () => boolean): void {
    const hero = this.nodeRole;
    cutScene(
      this,
      until(() => isThere() && Math.abs(hero.x - door.x) < AT_THE_DOOR),
      later(() => (this._role.bHelpless ? null : say(hero, line, { hold: 0.8 }))),
    );
  }

  /** The monster is out of sight, and one can look into his alcove. */
  private _hasRunOff(): boolean {
    return this.nodeMonster.x > OUT_OF_SIGHT;
  }

  /** He has walked into the first door. */
  onMsgGameMap1(): void {
    if (this._teleport?.isPlaying) return;
    this.nodeDoorFalseSpine1.node.getComponent(Retort)!.line = '……汪！';
    const { nodeRole: hero, nodeDoorFalseSpine1: from, nodeDoorFalse: to } = this;
    this._teleport = cutScene(
      this,
      throughDoor(hero, from, to),
      call(() => remark(hero, BACK_AGAIN[this._returns++ % BACK_AGAIN.length], 0.8)),
    );
  }

  onTouchDoorFalse2(): void {
    const { nodeDoorFalse2: cloth, nodeMonster: monster } = this;
    this._bClothHangs = false;

    figureOf(cloth)!.setAnimation('juan', false);
    cutScene(
      this,
      sound(CLOTH_SOUND),
      play(monster, 'jingxia'),
      meanwhile(say(monster, '谁掀我帘子！', { hold: 0.7 })),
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

  /** There was a rabbit in the hat, after all. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeRabbit: rabbit, nodeDoorEnd: exit } = this;
    const { x, hop, sound: boing } = BESIDE_EXIT;
    cutScene(
      this,
      delay(0.8),
      appear(rabbit),
      sound(boing),
      on(rabbit, jumpTo(0.7, exit.x - x, exit.y, 40)),
      on(rabbit, forever(seq(jumpBy(0.4, 0, 0, hop), delay(0.15)))),
    );
  }
}
