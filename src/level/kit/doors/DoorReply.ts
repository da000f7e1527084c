import { Component, type Node } from '@/engine';
import { RIGHT_CODE, WRONG_CODE } from '@/level/components/GamePasswordGroup';
import { remark } from '../speech/remark';

/** To one wrong code after another. */
const WRONG = ['密码错误！', '密码错误！\n别瞎猜，去数一数~'];
/** To the one that people try who are in love. */
const LOVE = { code: '520', line: '我也爱你~\n可惜密码错误！' };

/** Beside a lock's `GamePasswordGroup`: the door has a word for every code. */
export class DoorReply extends Component {
  by: Node | null = null;
  private _tries = 0;

  override onLoad(): void {
    this.node.on(RIGHT_CODE, () => this._say('密码正确'));
    this.node.on(WRONG_CODE, this._reply, this);
  }

  private _reply(code: string): void {
    const wrong = WRONG[Math.min(this._tries++, WRONG.length - 1)];
    this._say(code === LOVE.code ? LOVE.line : wrong);
  }

  private _say(line: string): void {
    remark(this.by ?? this.node, line, 1.8);
  }
}
