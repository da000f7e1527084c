import { call, clone, delay, type Node, Sprite } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  animate,
  type CutScene,
  cutScene,
  lastWord,
  play,
  puff,
  remark,
  say,
  walkTo,
} from '@/level/kit';
import { Doubles, shudder } from '@/sets/doubles';
import { LongLegs } from './LongLegs';

/** A double takes this share of the points that are left, but never the last ones. */
const HP = { most: 100, least: 20, share: 0.05 };
/** Height of the monster's belly from which the hero dares to move. */
const LIFTED = 60;
const OVER_HIS_BAR = { at: { x: 0, y: 188 } };
const BESIDE_HIM = { at: { x: 108, y: 45 }, toThe: 'right' } as const;
const TAUNTS = ['假的，不疼', '我的腿可有弹性', '再来一百个', '有本事拎我呀'];
const POKED = ['别戳，痒！', '别碰我的袜子！\n一拉就长'];
/** Another one comes to the exit as the card of the win opens. */
const LATECOMER = { from: -150, to: 290, speed: 260, line: '开门！里面那个\n是假的！' };
/** Each of them is sure that he is the real one. */
const CLAIMS = ['我才是真Quibbet！', '假的都闪开！', '真的在这儿呢！'];

/** 真假Quibbet. His doubles only dent the monster, and he himself won't move until there is a way: under it. */
export class map046 extends mapBase {
  nodeMenBegin = bind(Doubles);
  nodeMonster = bind(LongLegs);
  nodeMonsterBody = bind();
  nodeProgressHp = bind(Sprite);

  monsterMaxHp = HP.most;
  monsterCurHp = HP.most;
  isTouchMonster = false;
  private _quarrel: CutScene = null!;
  private _hits = 0;
  private _made = 0;
  private _pokes = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const monster = this.nodeMonster.node;
    const balk = (line: string) => ({ begin: () => this._balk(line) });
    this.controls.steer({
      left: balk('回头可到不了家'),
      right: balk('它挡着路，我不去！'),
      jump: balk('它那么高，\n我跳不过去'),
    });
    this.nodeMenBegin.goal = () => monster.x - monster.width / 2;
    this.nodeMenBegin.onMade = (double) => this._claim(double);
    this.nodeMenBegin.onArrived = (double) => this._dent(double);
    this.nodeMonster.onPulled = () => this._tryUnlock();
    this.nodeMonster.onPoked = () => this._standFirm();
    this._quarrel = cutScene(
      this,
      delay(0.8),
      say(this.nodeMenBegin.node, '放我出去！\n我才是Quibbet！'),
      // Not over his answer to a pad.
      call(() => remark(this.nodeRole, '胡说，我才是！')),
    );
  }

  private _claim(double: Node): void {
    cutScene(this, delay(0.6), say(double, CLAIMS[this._made++ % CLAIMS.length]));
  }

  private _standFirm(): void {
    cutScene(this, shudder(this.nodeMonsterBody));
    this._monsterSays(POKED[Math.min(this._pokes++, POKED.length - 1)]);
  }

  private _balk(line: string): void {
    if (remark(this.nodeRole, line)) this._role.playAni(['jingxia', 'idle']);
  }

  private _dent(double: Node): void {
    const { x, y } = double.worldPosition;
    puff(this.nodeRole, { x, y: y + 35 });
    double.destroy();
    cutScene(this, shudder(this.nodeMonsterBody));
    this.monsterCurHp = Tools.clampf(this.monsterCurHp * (1 - HP.share), HP.least, HP.most);
    this.nodeProgressHp.fillStart = 1 - this.monsterCurHp / this.monsterMaxHp;
    this._monsterSays(TAUNTS[this._hits++ % TAUNTS.length]);
  }

  private _tryUnlock(): void {
    const monster = this.nodeMonster.node;
    if (this.isTouchMonster || monster.y < LIFTED) return;
    this.isTouchMonster = true;
    this._quarrel.stop();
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

  /** One more has got out. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { from, to, speed, line } = LATECOMER;
    const { node: door, template } = this.nodeMenBegin;
    const double = clone(template);
    door.parent!.addChild(double);
    double.active = true;
    double.x = from;
    cutScene(
      this,
      walkTo(double, to, { speed }),
      lastWord(double, line, { at: { x: -30, y: 70 }, toThe: 'left' }),
    );
  }

  /** With what the latecomer says. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 85, width: 600 };
  }
}
