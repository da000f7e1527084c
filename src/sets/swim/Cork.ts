import { Component, moveTo, type Node, quadIn, quadOut, seq } from '@/engine';
import { type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { splash } from '@/level/kit/sea/splash';
import { remark } from '@/level/kit/speech/remark';
import { passTry } from '@/level/touch/AnswersTry';

/** Share of the finger's way that he goes down with it, and pixels at most; and how high he shoots up again. */
const PULL = { share: 0.5, depth: 75, leap: 70 };
/** Pixels from which on it is worth a word. */
const DUNKED = 25;
const LINES = ['我是蛋，\n按不沉的！', '别拽我呀，\n拽点松动的！'];

/** On a hero who swims: pulled under, he pops up as soon as he is let go. Only his figure moves. */
export class Cork extends Component {
  figure: Node = null!;
  private _dunks = 0;

  override onEnable(): void {
    registerTouchHandler(this.node, this._onTouch, this);
  }

  override onDisable(): void {
    unregisterTouchHandler(this.node);
    this.figure.y = 0;
  }

  private _onTouch(event: EventTouchEx): void {
    const { figure } = this;
    if (event.name === 'began' || event.name === 'moved') {
      const way = event.getStartLocation().y - event.getLocation().y;
      figure.stopAllActions();
      figure.y = -Math.min(PULL.depth, Math.max(0, way * PULL.share));
    } else if (figure.y < -DUNKED) this._popUp();
    else {
      figure.y = 0;
      passTry(event);
    }
  }

  private _popUp(): void {
    const { node, figure } = this;
    splash(node, { at: node.convertToWorldSpaceAR({ x: 0, y: 40 }) });
    const up = moveTo(0.25, figure.x, PULL.leap).ease(quadOut);
    figure.runAction(seq(up, moveTo(0.3, figure.x, 0).ease(quadIn)));
    const line = LINES[Math.min(this._dunks, LINES.length - 1)];
    if (remark(node, line, 1.8, { about: node })) this._dunks++;
  }
}
