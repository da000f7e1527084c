import {
  all,
  backOut,
  call,
  delay,
  fadeOut,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  Sprite,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  GROUND_Y,
  hush,
  isSpeaking,
  overlaps,
  play,
  remark,
  say,
  setBodily,
  sound,
  spillCrate,
  TRIED,
  vanish,
  walkTo,
  wobble,
} from '@/level/kit';

/** x to which the bubble backs off, and the edge of the widest screen. */
const RUN_UP = -100;
const EDGE = 640;
/** Pixels from his middle within which a crate is meant for him. */
const OFFERED = 190;
const SOUND = { refused: 109, eaten: 221 };

/** What he says to the junk of the crates, by its picture. */
const REFUSALS: Record<string, string> = { b06: '太扁了！', b08: '不够圆！', b15: '我要空心的！' };

/** 帮助毛球怪. Nothing in the crates is round enough for him, but the full stop of his own sentence is. */
export class map038 extends mapBase {
  nodeBoxItems = bind();
  nodeBubble = bind();
  nodeCircle = bind();
  nodeMonster = bind();
  nodeMonsterP1 = bind();

  private _bClickCircle = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgDragBodyEnd,
    });
    this.nodeBubble.on(TRIED, () => this._grumble('字都是方的呀'));
    cutScene(
      this,
      delay(1),
      on(this.nodeBubble, scaleTo(0.3, 1).ease(backOut)),
      call(() => registerTouchHandler(this.nodeCircle, this.onTouchCircle, this)),
    );
  }

  onTouchCircle(event: EventTouchEx): void {
    if (event.isClick()) this._giveCircle();
    else if (!event.isInClickRange()) this._grumble('粘得牢着呢，\n拽不下来！', this.nodeCircle);
  }

  onMsgDragBodyEnd({ node: crate }: { node: Node }): void {
    if (Math.abs(crate.x - this.nodeMonster.x) < OFFERED) this._grumble('这明明是方的！');
  }

  private _grumble(line: string, at?: Node): void {
    if (this._bClickCircle) return;
    if (at && !isSpeaking(this.nodeMonster)) wobble(at);
    remark(this.nodeMonster, line, 2);
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const junk = spillCrate(boxRef.node, this.nodeBoxItems);
    registerTouchHandler(junk, ({ name }) => {
      if (name === 'ended' && overlaps(junk, this.nodeMonster)) this._refuse(junk);
    });
  }

  private _refuse(junk: Node): void {
    if (this._bClickCircle) return;
    const monster = this.nodeMonster;
    const picture = junk.getComponent(Sprite)!.path.split('/').pop()!;
    junk.stopAllActions();
    junk.runAction(jumpTo(0.5, monster.x - Tools.random(200, 400), GROUND_Y, 90));
    cutScene(
      this,
      sound(SOUND.refused),
      play(monster, 'angry', 'idle'),
      say(monster, REFUSALS[picture] ?? '这哪里圆了！'),
    );
  }

  private _giveCircle(): void {
    if (this._bClickCircle) return;
    this._bClickCircle = true;
    const { nodeBubble: bubble, nodeCircle: circle, nodeMonster: monster } = this;
    const intoMouth = () => {
      const { x, y } = circle.parent!.convertToNodeSpaceAR(this.nodeMonsterP1.worldPosition);
      return on(circle, all(jumpTo(0.6, x, y, 100), seq(scaleTo(0.3, 3), scaleTo(0.3, 0))));
    };
    cutScene(
      this,
      hush(monster),
      play(monster, 'jingya'),
      on(bubble, tweenTo(0.6, { x: RUN_UP }).ease(backOut), delay(0.3)),
      later(intoMouth),
      sound(SOUND.eaten),
      play(monster, 'dance'),
      meanwhile(say(monster, '真圆！', { hold: 0.5 })),
      on(bubble, fadeOut(0.3)),
      vanish(bubble),
      call(() => setBodily(monster, false)),
      walkTo(monster, EDGE + monster.width, { seconds: 2 }),
    );
  }
}
