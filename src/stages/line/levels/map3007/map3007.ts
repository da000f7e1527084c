import { call, delay, type Node, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, freeze, remark, say } from '@/level/kit';
import { holdStill, LineLevel, letGo, strokeCrosses, tune } from '@/stages/line/kit';

/** The hero gives up at this x, once the door is that high. */
const PATH_END = 330;
const OUT_OF_REACH = 0;
/** Seconds after which a door that nothing holds is higher than this. */
const STRUGGLE = 1.4;
const HELD_DOWN = -180;
/** Where it is seen to take a line along. */
const LIFTED = -170;
/** Left of it, clear of its roof and of what lies there. */
const BESIDE_THE_DOOR = { at: { x: -60, y: 80 }, toThe: 'left' } as const;

/** Balloons carry the door off, and with it any single line that lies on it. Strokes weigh little here: it takes a scribble. */
export class map3007 extends LineLevel {
  nodeDoorEnd = bind();
  nodeQiQiu = bind();
  nodeRoof = bind();
  nodeAbove = bind();

  override complaint = '我的门！重来吧';
  override advice = '一条线才几两重？';
  override taunt = ['CC_nodeDoorEnd', '天上风景不错~', BESIDE_THE_DOOR] as const;
  override cheer = ['CC_nodeDoorEnd', '好啦，我不飞了！', BESIDE_THE_DOOR] as const;

  private get _flyers(): Node[] {
    return [this.nodeDoorEnd, ...this.nodeQiQiu.children];
  }

  override init(): void {
    holdStill(...this._flyers);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: () => freeze(...this._flyers) });
    if (this.tries > 0) return;
    cutScene(
      this,
      delay(1.2),
      say(this.nodeDoorEnd, '我要上天啦！', { ...BESIDE_THE_DOOR, hold: 1.6 }),
    );
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 1 });
  }

  override onFirstStroke(): void {
    letGo(...this._flyers);
    this.setOff(0.5);
    this._feelTheWeight();
    cutScene(
      this,
      until(() => this.nodeRole.x > PATH_END && this.nodeDoorEnd.y > OUT_OF_REACH),
      this.giveUp(),
    );
  }

  private _feelTheWeight(): void {
    const door = this.nodeDoorEnd;
    cutScene(
      this,
      delay(STRUGGLE),
      call(() => {
        if (door.y < HELD_DOWN) remark(door, '好重！飞不动了……', 1.6, BESIDE_THE_DOOR);
      }),
    );
    cutScene(
      this,
      until(() => door.y > LIFTED),
      call(() => {
        if (!strokeCrosses(this.nodeAbove, this.nodeRoof)) return;
        remark(door, '送我帽子？好轻呀~', 1.6, BESIDE_THE_DOOR);
      }),
    );
  }
}
