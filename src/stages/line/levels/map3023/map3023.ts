import { call, delay, meanwhile, type Node, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { animate, type CutScene, cutScene, figureOf, lose, say, turnTo, wobble } from '@/level/kit';
import { bodyOf, holdStill, LineLevel, letGo, tune } from '@/stages/line/kit';

/** Pixels from the middle of the stone up to its rider's feet. */
const SEAT = 72;
/** Degrees a second from which he has to run to stay on top. */
const ROLLING = 15;
const HIT_SOUND = 131;
/** Seconds from the stroke until the stone has rolled against whatever is there, and px/s below which that holds it. */
const SETTLES = 1.2;
const HELD = 12;
/** Where the countdown isn't. */
const BEHIND_HIM = { at: { x: -40, y: 50 }, toThe: 'left' } as const;
const BESIDE_HIM = { at: { x: 44, y: 40 }, toThe: 'right' } as const;

/** The stone shoves aside whatever merely stands in its way. It has to be tied to the rock behind it. */
export class map3023 extends LineLevel {
  nodeStone = bind();
  nodeMonster = bind();

  override advice = [
    '这么重的石头，谁挡得住？',
    '它背后那块岩石，倒是不怕它',
    '挡不住它……能拴住吗？',
  ];
  override taunt = ['CC_nodeMonster', '刹车？没装过！', BESIDE_HIM] as const;
  override cheer = ['CC_nodeMonster', '喂，谁拴的绳子？', BEHIND_HIM] as const;
  override bHoldsOut = true;
  /** What its rider does while it doesn't roll. */
  private _mood: 'angry' | 'run' | 'idle' = 'angry';
  private _struggle: CutScene | null = null;

  override init(): void {
    holdStill(this.nodeStone);
    turnTo(this.nodeRole, -1);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 5, friction: 0.5 });
    this.reportTouch(stroke, GameMsgIds.map1);
  }

  override onFirstStroke(): void {
    letGo(this.nodeStone);
    this._struggle = this._playStruggle();
  }

  private get _speed(): number {
    const { x, y } = bodyOf(this.nodeStone).linearVelocity;
    return Math.hypot(x, y);
  }

  /** Until the countdown ends he finds out that he is tied up. */
  private _playStruggle(): CutScene {
    const { nodeMonster: rider, nodeRole: hero, nodeStone: stone } = this;
    const feel = (mood: typeof this._mood) => call(() => void (this._mood = mood));
    const heave = [call(() => wobble(stone, null)), delay(0.5)];
    return cutScene(
      this,
      delay(SETTLES),
      until(() => this._speed < HELD),
      say(rider, '咦？怎么不滚了？', { hold: 1.2, ...BEHIND_HIM }),
      say(hero, '风景不错吧~', { hold: 1 }),
      feel('run'),
      meanwhile(say(rider, '滚！给我滚啊！', { hold: 1.2, ...BEHIND_HIM })),
      ...heave,
      ...heave,
      ...heave,
      feel('idle'),
      say(rider, '呼……腿软了', { hold: 1.4, ...BEHIND_HIM }),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this.refreshMonster();
  }

  refreshMonster(): void {
    const { nodeStone: stone, nodeMonster: rider } = this;
    rider.setPosition(stone.x, stone.y + SEAT);
    if (!this._bGameStart) return;
    const gait = Math.abs(bodyOf(stone).angularVelocity) > ROLLING ? 'run' : this._mood;
    if (figureOf(rider)!.currentAnimation !== gait) animate(rider, gait);
  }

  /** The stone and its rider are the better half of the picture. */
  override get winView(): WinView {
    return { at: this, above: -30, width: 800 };
  }

  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(
      say(this.nodeMonster, '“下坡危险”，\n原来是说我？', { hold: 2.2, ...BESIDE_HIM }),
    );
  }

  onMsgGameMap1(): void {
    this._struggle?.stop();
    this.loseBy(this.strikeDown(this.nodeRole, { popAt: 35, sound: HIT_SOUND }), lose(1));
  }
}
