import { all, call, delay, jumpTo, type Node, on } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { animate, cutScene, play, puff, remark, setBodily, vanish } from '@/level/kit';
import { holdStill, LineLevel, letGo, showShadow } from '@/stages/line/kit';

/** Of the card: where they queue up, how high they hop there, and seconds. */
const QUEUE = { at: [262, 188], y: -220, height: 90, seconds: 0.7, after: 0.5 };

/** Above this y a monster hasn't fallen in. */
const AFLOAT = -240;
/** x left of which he has slid the wrong way. */
const BACKWARDS = -360;
/** Pixels above his feet from which somebody has come down on him. */
const ON_TOP = 30;

/** The hero slides to the door, but a slope for him is one for the monsters too. They need a shelf of their own. */
export class map3008 extends LineLevel {
  nodeMonster1 = bind();
  nodeMonster2 = bind();
  nodeClouds = bind();
  nodeWaterRoot = bind();

  override complaint = '路被堵死了，重来吧';
  override advice = ['它俩比我还爱滑滑梯！', '笔别停，先接住它俩！'];
  override taunt = ['CC_nodeMonster1', '好玩！再来一次！'] as const;
  override cheer = ['CC_nodeMonster1', '喂，带上我们呀！'] as const;

  private _bRemarked = false;

  private get _fallers(): Node[] {
    return [this.nodeRole, this.nodeMonster1, this.nodeMonster2];
  }

  override init(): void {
    holdStill(...this._fallers);
  }

  override onFirstStroke(): void {
    for (const cloud of this.nodeClouds.children) puff(cloud, cloud.worldPosition, null);
    letGo(...this._fallers);
    for (const faller of this._fallers) showShadow(faller, false);
    cutScene(
      this,
      vanish(this.nodeClouds),
      play(this.nodeRole, 'huabing03'),
      play(this.nodeMonster1, 'jingxia', 'shengqi_idle'),
      play(this.nodeMonster2, 'jingxia', 'shengqi_idle'),
    );
  }

  /** A line that came down on its far end has sent him back to the fir. */
  override tellMiss(words?: string): void {
    const bSentBack = !words && this.nodeRole.x < BACKWARDS;
    super.tellMiss(bSentBack ? '我怎么倒着滑？重来吧' : words);
  }

  override get bMissTold(): boolean {
    return super.bMissTold || this._bRemarked;
  }

  /** Whoever sits on the line has something to say of him who goes by water, and of him who bumps into them. */
  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    const hit = loss.selfCollider?.node;
    if (loss.harm === 'drown') this._seeHimSink();
    else if (hit) remark(hit, this._blame(hit), 1.8, { below: true });
  }

  private _blame({ y }: Node): string {
    return y > this.nodeRole.y + ON_TOP ? '软着陆，谢谢！' : '追尾啦！你全责！';
  }

  private _seeHimSink(): void {
    this._bRemarked = true;
    const { nodeMonster1, nodeMonster2, nodeWaterRoot: sea } = this;
    const witness = [nodeMonster1, nodeMonster2].find(({ y }) => y > AFLOAT);
    const x = this.nodeRole.x - sea.x;
    if (witness) remark(witness, '咦，他走水路？', 1.8);
    else remark(sea, '咕噜……说好的路呢？', 1.8, { at: { x, y: 0 }, below: true });
  }

  /** On the card they are after him, wherever there is more of this. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.wipeStrokes();
    const monsters = [this.nodeMonster2, this.nodeMonster1];
    for (const monster of monsters) {
      setBodily(monster, false);
      animate(monster, 'idle');
    }
    const { at, y, height, seconds, after } = QUEUE;
    cutScene(
      this,
      delay(after),
      all(...monsters.map((who, i) => on(who, jumpTo(seconds + i * 0.2, at[i], y, height)))),
      call(() => {
        this.bHushed = false;
        remark(this.nodeMonster2, '门里也有滑滑梯吗？', 2.4);
      }),
    );
  }

  override get winView(): WinView {
    return { ...super.winView, above: 60 };
  }
}
