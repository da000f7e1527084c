import {
  all,
  call,
  delay,
  forever,
  jumpBy,
  jumpTo,
  moveBy,
  type Node,
  on,
  seq,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  AnswersTry,
  type CutScene,
  cutScene,
  lose,
  play,
  Remarks,
  remark,
  say,
  setBodily,
  sound,
  TRIED,
  turnTo,
} from '@/level/kit';
import {
  AnswersStroke,
  BeeLevel,
  floatAway,
  GameBee,
  holdStill,
  letGo,
  placesOf,
  tune,
} from '@/stages/line/kit';

/** Seconds for which he treads air before he falls, and his weight meanwhile. */
const TREADING = { seconds: 0.7, gravityScale: 0.1 };
const WEIGHT = 3;
const LEAK = 183;
/** The hero stays in sight, who is under him or lies behind him on the terrace. */
const BESIDE_HIM = { at: { x: -46, y: 36 }, toThe: 'left' } as const;
/** His answers to a finger on him or his balloon, and once that is gone. */
const HANGING = ['别戳！本来就漏气！', '我可沉了，\n接我得站稳喽！'];
const FALLEN = '气球都没了，还戳？';
/** Seconds on the ground after which he takes notice of the bees. */
const SULKING = 3.5;
/** Where the furball lands with the tent, seconds for that, and the pixels and seconds of his runs to and fro. */
const SNATCH = 0.5;
const FLIGHT = { x: 10, y: -240, ways: 300, seconds: 1.1 };

/** The hero stands at the edge of a terrace. A furball drops on his tent, and tips it unless it has a long leg down there. */
export class map3053 extends BeeLevel {
  nodeMonster = bind();
  nodeBalloons = bind();
  private _bStolen = false;
  /** What he says of his own accord. */
  private _chat: CutScene | null = null;
  private readonly _pleas = new Remarks(HANGING);

  override advice = '帐篷要是只有一条腿长……';
  override taunt = ['CC_nodeMonster', '这回我落哪儿？', BESIDE_HIM] as const;

  override init(): void {
    holdStill(this.nodeMonster);
    this.nodeMonster.addComponent(AnswersStroke, { line: '咦，硬硬的？', how: BESIDE_HIM });
    // At his usual weight he would kick so light a stroke away.
    tune(this.nodeMonster, { density: 0.1 });
    cutScene(this, play(this.nodeMonster, 'zhuaqiqiu'));
    const balloons = this.nodeBalloons.getComponentsInChildren(AnswersTry);
    for (const node of [this.nodeMonster, ...balloons.map((it) => it.node)]) {
      node.on(TRIED, () => {
        this._chat?.stop();
        this._pleas.by(this.nodeMonster, 1.6, BESIDE_HIM);
      });
    }
    if (this.tries === 0) this._foreseeTheFall();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  private _foreseeTheFall(): void {
    this._chat = cutScene(
      this,
      delay(1),
      say(this.nodeMonster, '高是高，蜜蜂够不着！', { hold: 1.6, ...BESIDE_HIM }),
      sound(LEAK),
      say(this.nodeMonster, '咦，怎么有点漏气……', { hold: 1.6, ...BESIDE_HIM }),
    );
  }

  override onFirstStroke(): void {
    const monster = this.nodeMonster;
    this._chat?.stop();
    letGo(monster);
    this._pleas.lines = [FALLEN];
    tune(monster, { gravityScale: TREADING.gravityScale });
    floatAway(this.nodeBalloons);
    remark(monster, '我的气球！', TREADING.seconds, BESIDE_HIM);
    cutScene(
      this,
      play(monster, 'run'),
      delay(TREADING.seconds),
      call(() => tune(monster, { gravityScale: WEIGHT })),
      play(monster, 'jump01', 'shengqi_idle'),
      delay(SULKING),
      call(
        () => this._bDead || this._bEnd || remark(monster, '叮他！我一点都不甜！', 1.8, BESIDE_HIM),
      ),
    );
  }

  /** There is somebody else to sting, and he needs the tent more than the hero does. */
  override applaud(): void {
    const monster = this.nodeMonster;
    const tent = this.getPhysicLineNode()!;
    const { x, y, ways, seconds } = FLIGHT;
    this._bStolen = true;
    // It stays with the camera no longer, but with him.
    this.context.physicLineNode = undefined;
    for (const bee of this.getComponentsInChildren(GameBee)) bee.followTarget = monster;
    setBodily(monster, false);
    holdStill(tent, this.nodeRole);
    const both = (way: number) =>
      all(on(monster, moveBy(seconds, way, 0)), on(tent, moveBy(seconds, way, 0)));
    const run = (way: number) => [call(() => turnTo(monster, way < 0 ? -1 : 1)), both(way)];
    const over = this._middleOf(tent);
    remark(monster, '这个借我躲躲！', 1.6);
    cutScene(
      this,
      play(monster, 'taopao'),
      all(
        on(monster, jumpTo(SNATCH, x, y, 90)),
        on(tent, jumpBy(SNATCH, x - over.x, y - over.y, 90)),
      ),
      forever(seq(...run(-ways), ...run(ways))),
    );
  }

  /** Of its lower edge. */
  private _middleOf(tent: Node): Vec2 {
    const places = placesOf(tent).map((place) => this.convertToNodeSpaceAR(place));
    const xs = places.map(({ x }) => x);
    return {
      x: (Math.min(...xs) + Math.max(...xs)) / 2,
      y: Math.min(...places.map(({ y }) => y)),
    };
  }

  override get winView(): WinView {
    return this._bStolen ? { at: this, above: -100, width: 800 } : super.winView;
  }

  /** The furball has landed on him. */
  onMsgGameMap2(): void {
    if (!this._bDead) remark(this.nodeMonster, '咦，软软的？', 2, BESIDE_HIM);
    this.loseBy(this.strikeDown(this.nodeRole), lose(2));
  }
}
