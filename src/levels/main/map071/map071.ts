import {
  type Action,
  delay,
  fadeOut,
  meanwhile,
  moveTo,
  on,
  put,
  scaleTo,
  tweenFloat,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  clearRolePhysic,
  cutScene,
  GROUND_Y,
  lose,
  playOnce,
  pose,
  recoverRolePhusic,
  sound,
  vanish,
  win,
} from '@/level/kit';
import { react } from '@/sets/audience';
import { Leaning } from '@/sets/gliding';
import { Jury } from './Jury';
import { SportsCamera } from './SportsCamera';

/** px/s at which he pushes off. */
const PUSH = { x: 480, y: -590 };
const TRICKS = ['huabing04', 'huabing05', 'huabing06'];
const SOARING = 'huabing03';
/** Pixels: the top of the mat, and how far from its middle he can stand on it. */
const MAT = { top: 45, reach: 80 };
const SOUND = { start: 125, crash: 161, applause: 162, cheers: 163, boos: 164 };

/** 大跳台的完美落地. No key changes his flight. It is the mat that has to be in the right place. */
export class map071 extends mapBase {
  nodeDianZi = bind();
  nodeJudges = bind(Jury);
  nodeAudience = bind();
  nodeWarning = bind();
  nodeXueDiSpine = bind();

  /** He has landed. */
  _bEnd = false;
  private _camera: SportsCamera | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._camera = new SportsCamera(this.getCameraNode(), this.nodeRole);
    this._camera.swingTo(this.nodeDianZi);
    this.controls.onFirstMove(() => this.tryPlayBegin(), { onlyStarts: ['jump'] });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    this._camera?.refreshCamera(() => cutScene(this, this.nodeJudges.lookUp()));
    this.nodeWarning.x = this.nodeRole.x;
  }

  tryPlayBegin(): void {
    const hero = this.nodeRole;
    this.disableRoleMove();
    this._camera!.follow();
    recoverRolePhusic(hero);
    this._role.setSpeed(PUSH);
    cutScene(
      this,
      sound(SOUND.start),
      pose(hero, 'huabing02'),
      on(this.find('labelDesc')!, fadeOut(0.5)),
    );
  }

  /** He takes off. */
  onMsgGameMap1(): void {
    const leaning = this.nodeRole.getComponent(Leaning)!;
    leaning.bFollowsSlope = false;
    this.runAction(tweenFloat(1, leaning.goal, 0, (angle) => (leaning.goal = angle)));
    this.nodeWarning.active = true;
    this._role.holdPose([...TRICKS.flatMap((trick) => [SOARING, SOARING, trick]), SOARING]);
    cutScene(this, ...[1, 2, 2].flatMap((wait) => [delay(wait), sound(SOUND.applause)]));
  }

  /** In the snow. */
  onMsgGameMap2(): void {
    const { nodeRole: hero, nodeXueDiSpine: crash } = this;
    this._land(
      on(hero, put({ y: GROUND_Y })),
      pose(hero, 'huabing_lose'),
      on(crash, put({ x: hero.x })),
      appear(crash),
      meanwhile(playOnce(crash, 'zadi')),
      sound(SOUND.crash),
      sound(SOUND.boos),
      meanwhile(react(this.nodeAudience, 'wuerduo')),
      this.nodeJudges.showScore(false),
      lose(1),
    );
  }

  /** On the mat. */
  onMsgGameMap3(): void {
    const { nodeRole: hero, nodeDianZi: mat } = this;
    const x = Tools.clampf(hero.x, mat.x - MAT.reach, mat.x + MAT.reach);
    this._land(
      meanwhile(
        on(hero, moveTo(0.08, x, GROUND_Y + MAT.top * 0.6), moveTo(0.2, x, GROUND_Y + MAT.top)),
      ),
      meanwhile(on(mat, scaleTo(0.08, 1.06, 0.6), scaleTo(0.2, 1))),
      pose(hero, 'huabing_win'),
      sound(SOUND.cheers),
      meanwhile(react(this.nodeAudience, 'dance')),
      this.nodeJudges.showScore(true),
      win(1),
    );
  }

  /** The first landing counts. */
  private _land(...verdict: Action[]): void {
    if (this._bEnd) return;
    this._bEnd = true;
    Tools.unregisterTouchHandler(this.nodeDianZi);
    clearRolePhysic(this.nodeRole);
    cutScene(this, vanish(this.nodeWarning), ...verdict);
  }
}
