import { type Node, Sprite } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { animate, cutScene, play, puff, remark, say } from '@/level/kit';
import { Doubles, shudder } from '@/sets/doubles';
import { LongLegs } from './LongLegs';

/** A double takes this share of the points that are left, but never the last ones. */
const HP = { most: 100, least: 20, share: 0.05 };
/** Height of the monster's belly from which the hero dares to move. */
const LIFTED = 60;
const OVER_HIS_BAR = { at: { x: 0, y: 188 } };
const BESIDE_HIM = { at: { x: 108, y: 45 }, toThe: 'right' } as const;

/** 真假Quibbet. His doubles only dent the monster, and he himself won't move until there is a way: under it. */
export class map046 extends mapBase {
  nodeMenBegin = bind(Doubles);
  nodeMonster = bind(LongLegs);
  nodeMonsterBody = bind();
  nodeProgressHp = bind(Sprite);

  monsterMaxHp = HP.most;
  monsterCurHp = HP.most;
  isTouchMonster = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const monster = this.nodeMonster.node;
    const balk = { begin: () => this._balk() };
    this.controls.steer({ left: balk, right: balk, jump: balk });
    this.nodeMenBegin.goal = () => monster.x - monster.width / 2;
    this.nodeMenBegin.onArrived = (double) => this._dent(double);
    this.nodeMonster.onPulled = () => this._tryUnlock();
  }

  private _balk(): void {
    const line = this.nodeMonster.isPulled ? '再高一点！\n它蹲下来怎么办？' : '它挡着路，我不去！';
    if (remark(this.nodeRole, line)) this._role.playAni(['jingxia', 'idle']);
  }

  private _dent(double: Node): void {
    const { x, y } = double.worldPosition;
    puff(this.nodeRole, { x, y: y + 35 });
    double.destroy();
    this.monsterCurHp = Tools.clampf(this.monsterCurHp * (1 - HP.share), HP.least, HP.most);
    this.nodeProgressHp.fillStart = 1 - this.monsterCurHp / this.monsterMaxHp;
    cutScene(this, shudder(this.nodeMonsterBody));
    this._monsterSays('假的，不疼~');
  }

  private _tryUnlock(): void {
    const monster = this.nodeMonster.node;
    if (this.isTouchMonster || monster.y < LIFTED) return;
    this.isTouchMonster = true;
    this.controls.steer();
    animate(monster, 'dismayed');
    this._monsterSays('我恐高！');
    cutScene(this, play(this.nodeRole, 'idle'), say(this.nodeRole, '有路了！'));
  }

  /** Above his bar, or beside him once that is at the top of the screen. */
  private _monsterSays(line: string): void {
    const place = this.isTouchMonster ? BESIDE_HIM : OVER_HIS_BAR;
    cutScene(this, say(this.nodeMonster.node, line, { ...place, hold: 1.6 }));
  }
}
