import { call, color, delay, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, remark, say } from '@/level/kit';
import { bodyOf, CoupleLevel, DOWN } from '@/stages/line/kit';

/** From the middle of an egg to the tail of its bubble. */
const ABOVE = { at: { x: 0, y: 36 } };
/** px/s from which she is off, and x where that is to be seen. */
const RUNS = { speed: -90, from: -215 };

/** The bulb speaks from under its rock: the two are above it. */
const UNDER_THEM = { below: true };
/** Pixels to the side of the bulb within which he is right above it. */
const OVERHEAD = 45;
const BESIDE_IT = { at: { x: 30, y: 30 }, toThe: 'right' } as const;
const SWITCHED_OFF = color('#6b6480');
/** Seconds for which she has the card to herself. */
const HER_TURN = 2.2;

/**
 * A light bulb stands where the two would meet halfway, and has to look on, whether they do so over its head or pass by.
 * On a plain slope she keeps ahead of him until the shark has her: somebody has to wait at its end.
 */
export class map3038 extends CoupleLevel {
  nodeBulb = bind();

  override complaint = '你先过来！……重来吧';
  override advice = ['都往前滚，怎么碰得上？', '让她在那头等等我！'];
  override inkling = [0.8, 1] as const;
  override taunt = ['shark', '跑得快的，先吃！'] as const;
  override cheer = ['CC_nodeGirl', '你怎么才来呀？', { toThe: 'right' }] as const;
  override drop = { velocity: DOWN, leavesTo: 1000 };
  override girlLeavesTo = -1000;

  override onFirstStroke(): void {
    const { nodeGirl: girl } = this;
    cutScene(
      this,
      until(() => girl.x < RUNS.from && bodyOf(girl).linearVelocity.x < RUNS.speed),
      call(() => remark(girl, '来追我呀~', 1, ABOVE)),
    );
    const { nodeRole: hero, nodeBulb: bulb } = this;
    cutScene(
      this,
      until(() => Math.abs(hero.x - bulb.x) < OVERHEAD && hero.y > bulb.y),
      call(() => remark(bulb, '你们聊，当我不存在~', 1.8, UNDER_THEM)),
    );
  }

  /** It knows when it is one too many. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeBulb: bulb } = this;
    this.speakOnCard(
      delay(HER_TURN),
      say(bulb, '那……我先关灯了？', { hold: 1.4, ...BESIDE_IT }),
      call(() => {
        bulb.color = SWITCHED_OFF;
      }),
    );
  }

  override get winView(): WinView {
    return { at: this, above: -60, width: 800 };
  }

  /** They only look at each other. */
  override tellMiss(words?: string): void {
    if (this._bEnd) return;
    cutScene(
      this,
      say(this.nodeGirl, '你过来呀！', ABOVE),
      call(() => super.tellMiss(words, this.nodeRole, ABOVE)),
    );
  }
}
