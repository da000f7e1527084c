import { call, delay, destroySelf, fadeOut, later, meanwhile, moveTo, on, seq } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  cutScene,
  face,
  GROUND_Y,
  type Line,
  lockHero,
  lose,
  play,
  pose,
  relax,
  remark,
  say,
  setBodily,
  startOver,
  TRIED,
  walkTo,
  win,
} from '@/level/kit';
import { Needle } from '@/level/kit/timing';
import { BULLS_EYE, scoreAt } from './darts';
import { Player, THROWS } from './Player';
import { ThrowLine } from './ThrowLine';

/** What the monster throws: always more than three nines. */
const ROUNDS = [
  [9, 10, 10],
  [10, 9, 10],
  [10, 10, 9],
  [9, 9, 10],
  [9, 10, 9],
  [10, 9, 9],
];

/** 飞镖大赛 From the line he throws nines at best. But nobody has said where the line has to stand. */
export class map113 extends mapBase {
  nodeMonster = bind();
  nodeMonsterScores = bind();
  nodeRoleScores = bind();
  nodeWall = bind(ThrowLine);
  nodeBulletParent = bind();
  nodeBar = bind(Needle);
  nodeBarNormal = bind();
  nodeBarGreen = bind();
  buttonShoot = bind(ActionPad, this.onTouchButtonShoot);

  private _hero: Player = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._hero = new Player(this.nodeRole, this.nodeRoleScores, this.nodeBulletParent);
    const { node: line } = this.nodeWall;
    line.on(TRIED, () => this.nodeWall._bWallCorrect || remark(this.nodeMonster, this._refusal));
    this.controls.onFirstMove(() => this.playMonsterAction());
  }

  /** What the monster says to who pulls at the line while it stands fast. */
  private get _refusal(): Line {
    return this.buttonShoot.shown ? startOver('站上来就不许挪了！\n重来吧') : '等我投完，随你便！';
  }

  playMonsterAction(): void {
    const { nodeMonster: monster, nodeBulletParent: darts, nodeWall: line } = this;
    const rival = new Player(monster, this.nodeMonsterScores, darts);
    cutScene(
      this,
      walkTo(monster, line.spot),
      rival.aim(),
      delay(0.5),
      ...Tools.randomArr(ROUNDS)!.map((score) => rival.throwFor(score)),
      walkTo(monster, monster.x),
      face(monster, 'right'),
      call(() => {
        for (const dart of darts.children) dart.runAction(seq(fadeOut(0.3), destroySelf()));
        line.loosen();
        line.onReached = () => this._takePosition();
      }),
      say(monster, '该你了，不许过线！', { hold: 1.8 }),
    );
  }

  private _takePosition(): void {
    const { nodeRole: hero, nodeWall: line } = this;
    line.fix();
    this.nodeBarGreen.active = line._bWallCorrect;
    this.nodeBarNormal.active = !line._bWallCorrect;
    setBodily(hero, false);
    cutScene(
      this,
      lockHero(),
      on(hero, moveTo(0.3, line.spot, GROUND_Y)),
      this._hero.aim(),
      call(() => {
        this.nodeBar.showBar();
        this.buttonShoot.show();
      }),
    );
  }

  onTouchButtonShoot(): void {
    if (!this.nodeBar.node.active) return;
    const needle = this.nodeBar.stop();
    cutScene(
      this,
      this._hero.throwFor(this.nodeWall._bWallCorrect ? BULLS_EYE : scoreAt(needle), needle),
      later(() =>
        this._hero._shootCount < THROWS ? call(() => this.nodeBar.showBar()) : this._verdict(),
      ),
    );
  }

  private _verdict() {
    const { nodeMonster: monster, nodeRole: hero } = this;
    const bWon = this.nodeWall._bWallCorrect;
    return [
      play(monster, bWon ? 'dismayed' : 'dance'),
      bWon ? pose(hero, 'dance') : relax(hero),
      meanwhile(say(monster, bWon ? '是在下输了' : '你输了', { stays: true })),
      bWon ? win(1) : lose(1, 'dismay'),
    ];
  }
}
