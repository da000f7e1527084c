import { call, forever, type Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, lose, pose, relax } from '@/level/kit';
import { bodyOf, Gun, LineLevel, tune } from '@/stages/line/kit';

/** px/s */
const PLUNGER_SPEED = 1500;
const HIT_SOUND = 131;
/** He only skids: a plunger would shoot him off the screen before he is seen to fall. */
const FALLEN = { enabledContactListener: false, linearDamping: 40 };

/** The shield slides on the wet floor, and is as deadly as the plungers. The open drain would hold it. */
export class map3022 extends LineLevel {
  nodeBullet = bind();
  nodeMonster = bind(Gun);

  override taunt = ['CC_nodeMonster', '疼吗？我可没用力~'] as const;
  override cheer = '这下真堵了……';
  override bHoldsOut = true;

  override init(): void {
    cutScene(this, pose(this.nodeRole, 'wuerduo'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(stroke: Node): void {
    tune(stroke, { density: 8, friction: 0 });
    this.reportTouch(stroke, GameMsgIds.map1);
    const round = this.nodeMonster.playGunFire(this.nodeBullet, (plunger, side) => {
      bodyOf(plunger).linearVelocity = { x: side * PLUNGER_SPEED, y: 0 };
    });
    cutScene(this, forever(round));
  }

  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    this.loseBy(
      call(() => Object.assign(bodyOf(hero), FALLEN)),
      this.strikeDown(hero, { sound: HIT_SOUND }),
      lose(0.5),
    );
  }

  override onTimeOverCallback(): void {
    if (!this._bDead) cutScene(this, relax(this.nodeRole));
    super.onTimeOverCallback();
  }
}
