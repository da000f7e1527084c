import { backOut, call, on, put, scaleTo, show, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, lastWord, remark, say, sound } from '@/level/kit';
import { isDrawnAcross, LineLevel } from '@/stages/line/kit';

/** To the left of this and below it he has missed the way up. */
const UNDER_THE_DOOR = { x: -380, y: -150 };
/** Below this y he is in the pit. */
const IN_THE_PIT = -240;
const DING = 204;

/** The door is above the hero. He turns back on the hill, and the bridge to it must wait until he is up there. */
export class map3012 extends LineLevel {
  nodeLift = bind();
  nodePitTop = bind();
  nodePitBottom = bind();

  override complaint = '门在楼上啊，重来吧';
  override advice = '我爬到山顶就会掉头哦';
  override taunt = ['CC_nodeDoorEnd', '我在楼上看着呢'] as const;
  override cheer = ['CC_nodeDoorEnd', '爬楼真不容易吧？'] as const;
  override waitTime = 15;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    this.greet(1.5, say(this.nodeRole, '你一停笔，我抬腿就走！', { hold: 2.4 }));
  }

  /** Who has begun with the bridge upstairs has no time for another stroke. */
  override promptMore(): void {
    if (isDrawnAcross(this.nodePitTop, this.nodePitBottom)) super.promptMore();
    else remark(this.nodeRole, '哎？坑还在呢！', 0.7);
  }

  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    if (this.nodeRole.y > IN_THE_PIT) return;
    cutScene(this, this.utter(['CC_nodeDoorEnd', '先管脚下，再管楼上~']));
  }

  override onFirstStroke(): void {
    this.setOff();
  }

  onMsgGameMap1(): void {
    this.rightEnd();
    this.leftBegin();
    const hero = this.nodeRole;
    cutScene(
      this,
      until(() => hero.x < UNDER_THE_DOOR.x && hero.y < UNDER_THE_DOOR.y),
      call(() => this.tellMiss()),
    );
  }

  /** On the card it turns out that there is an easier way up. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(
      sound(DING),
      on(this.nodeLift, put({ scaleY: 0 }), show(), scaleTo(0.4, 1, 1).ease(backOut)),
      lastWord(this.nodeLift, '叮~你怎么不坐电梯？', {
        at: { x: 54, y: 90 },
        toThe: 'right',
      }),
    );
  }

  override get winView(): WinView {
    return { ...super.winView, above: 70 };
  }
}
