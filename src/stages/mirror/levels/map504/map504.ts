import { all, call, delay, fadeIn, fadeOut, moveTo, on, put, quadIn, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  freeHero,
  GROUND_Y,
  hush,
  lockHero,
  Remarks,
  sound,
  TRIED,
  wobble,
} from '@/level/kit';
import { Fans } from '@/sets/encore';
import { FULL_MARKS, Marks } from './Jury';

/** Seconds of each of the four beats in which he is sent back. */
const BEAT = 0.3;
/** What they give for the first run; each jump of the second adds one. */
const FIRST_MARKS = 3;
/** Top of the lower wall, on which one more block comes down. */
const WALL_TOP = GROUND_Y + 3 * 64;
/** Pixels by which their words make room for the cards. */
const CARDS = 80;
const THUD_SOUND = 170;

/** 一次不够，再来一次！ Here the fans want an encore of the whole level: the exit leads back to the start, once. */
export class map504 extends mapBase {
  nodeBubble = bind();
  nodeDoorEnd = bind(GameDoorEnd);
  nodeDoorFalse = bind(GameDoor);
  nodeExtra = bind();
  nodeFans = bind(Fans);
  nodeMarks = bind(Marks);

  private readonly _shortCuts = new Remarks([
    '抄近路？\n我不是出口，是进口的！',
    '说了，我是进口门，\n只出不进~',
  ]);

  enterCount = 0;
  _bRoleLocked = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeDoorFalse.node.on(TRIED, () => this._refuseShortCut());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this._refuseShortCut,
    });
  }

  override jump(): void {
    super.jump();
    const { nodeMarks: marks } = this;
    if (this.enterCount === 0) this.nodeFans.onJump(this._role.jumpCount);
    else if (!this._bRoleLocked && marks.score < FULL_MARKS - 1) this._score(marks.score + 1);
  }

  /** Who hops about for the marks alone never gets the last one. */
  private _score(marks: number): void {
    this.nodeMarks.show(marks);
    if (marks === FULL_MARKS - 1) this.nodeFans.cheer('9分！差的那1分\n在终点等你~', { hold: 2 });
  }

  /** He came out of this door, so it may well lead back to the exit. */
  private _refuseShortCut(): void {
    const { node: door } = this.nodeDoorFalse;
    if (this._bRoleLocked) return;
    wobble(door);
    this._shortCuts.by(door, 2, { toThe: 'right' });
  }

  onMsgGameMap1(): void {
    if (this._bRoleLocked) return;
    if (++this.enterCount === 1) this._sendBack();
    else this._triumph();
  }

  private _triumph(): void {
    this.nodeMarks.show(FULL_MARKS);
    this.nodeFans.cheer('满分！');
    this.sendMsg(GameMsgStrs[GameMsgIds.end]);
  }

  private _sendBack(): void {
    const { nodeRole: hero, nodeDoorEnd: exit, nodeDoorFalse: start } = this;
    this._bRoleLocked = true;
    exit.doOpen();
    cutScene(
      this,
      lockHero(),
      hush(this.nodeBubble),
      on(hero, delay(BEAT), all(moveTo(BEAT, exit.node.x, exit.node.y), fadeOut(BEAT))),
      call(() => exit.doClose()),
      call(() => start.doOpen()),
      on(hero, put({ x: start.node.x }), delay(BEAT)),
      call(() => start.doClose()),
      on(hero, fadeIn(BEAT)),
      freeHero(),
      call(() => {
        this._bRoleLocked = false;
        this.nodeBubble.y += CARDS;
        this.nodeMarks.show(FIRST_MARKS);
        this.nodeFans.cheer('才3分！加点难度，\n再来一次！', { hold: 2 });
      }),
      on(this.nodeExtra, tweenTo(0.5, { y: WALL_TOP }).ease(quadIn)),
      sound(THUD_SOUND),
    );
  }
}
