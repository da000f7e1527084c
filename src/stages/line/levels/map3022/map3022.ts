import { BoxCollider, call, delay, forever, type Node, RigidBody } from '@/engine';
import { bind } from '@/framework';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { type CutScene, cutScene, lose, pose, relax, remark, say } from '@/level/kit';
import { AnswersStroke, bodyOf, Gun, LineLevel, tune, type Word } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { DRAIN } from './drain';

/** px/s */
const PLUNGER_SPEED = 1500;
const HIT_SOUND = 131;
/** He only skids: a plunger would shoot him off the screen before he is seen to fall. */
const FALLEN = { enabledContactListener: false, linearDamping: 40 };

/** Pixels: a stroke that is lower than this and lies over the whole drain is a lid. */
const FLAT = 50;
/** What a lost attempt leaves to the next one: he had put a lid on the drain. */
const LID = 'lid';

/** The shield slides on the wet floor, and is as deadly as the plungers. The open drain would hold it. */
export class map3022 extends LineLevel {
  nodeBullet = bind();
  nodeMonster = bind(Gun);

  override advice = '地上全是水，盾牌会滑！';
  override taunt: Word = ['CC_nodeMonster', '不疼吧？橡胶的'];
  override cheer = ['CC_nodeMonster', '越通越堵了……'] as const;
  override bHoldsOut = true;
  private _firing: CutScene | null = null;
  private _chat: CutScene | null = null;

  override init(): void {
    cutScene(this, pose(this.nodeRole, 'wuerduo'));
    this._letHimFeelStrokes(this.nodeMonster.node);
    if (this.tries === 0) this._askForTheClog();
    if (this.kept === LID) {
      this.advice = '地漏那么深，盖上多可惜！';
      this.taunt = ['CC_nodeMonster', '地漏又没惹你，盖它干嘛？'];
    }
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** They pass through him, or stand over him, but not unnoticed. */
  private _letHimFeelStrokes(worker: Node): void {
    worker.addComponent(RigidBody, { type: 'static' });
    worker.addComponent(BoxCollider, { width: 50, height: 240, offsetY: 122, sensor: true });
    worker.addComponent(LetPenPass);
    worker.addComponent(AnswersStroke, { line: '关我干嘛？\n我来上班的！' });
  }

  private _askForTheClog(): void {
    this._chat = cutScene(
      this,
      delay(1.2),
      say(this.nodeMonster.node, '听说这儿堵了？', { hold: 1.6 }),
      say(this.nodeRole, '堵的是下水道，不是我！', { hold: 2.6 }),
    );
  }

  override onFirstStroke(stroke: Node): void {
    tune(stroke, { density: 8, friction: 0 });
    this.reportTouch(stroke, GameMsgIds.map1);
    const bLid = isLid(stroke);
    this.kept = bLid ? LID : undefined;
    if (bLid) remark(this.nodeMonster.node, '盖上也没用，\n我又不打地漏！', 1.8);
    const round = this.nodeMonster.playGunFire(this.nodeBullet, (plunger, side) => {
      bodyOf(plunger).linearVelocity = { x: side * PLUNGER_SPEED, y: 0 };
    });
    this._firing = cutScene(this, forever(round));
  }

  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    this._chat?.stop();
    this.loseBy(
      call(() => Object.assign(bodyOf(hero), FALLEN)),
      this.strikeDown(hero, { sound: HIT_SOUND }),
      lose(0.5),
    );
  }

  /** Else he would fill the stage with plungers behind the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    this._firing?.stop();
  }

  override onTimeOverCallback(): void {
    if (!this._bDead) cutScene(this, relax(this.nodeRole));
    super.onTimeOverCallback();
  }
}

function isLid(stroke: Node): boolean {
  const { points } = stroke.getComponent(PhysicLine)!;
  const xs = points.map(({ x }) => x + stroke.x);
  const ys = points.map(({ y }) => y);
  const bOver = Math.min(...xs) < DRAIN.x - DRAIN.half && Math.max(...xs) > DRAIN.x + DRAIN.half;
  return bOver && Math.max(...ys) - Math.min(...ys) < FLAT;
}
