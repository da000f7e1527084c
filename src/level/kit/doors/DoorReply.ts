import { Component, type Node } from '@/engine';
import { RIGHT_CODE, WRONG_CODE } from '@/level/components/GamePasswordGroup';
import { Remarks } from '../speech/Remarks';
import { remark } from '../speech/remark';

/** Seconds. */
const HOLD = 1.8;
/** To one wrong code after another. */
const WRONG = ['密码错误！', '密码错误！\n别瞎猜，去数一数~'];
/** To the one that people try who are in love. */
const LOVE = { code: '520', line: '我也爱你~\n可惜密码错误！' };

/** Beside a lock's `GamePasswordGroup`: the door has a word for every code. */
export class DoorReply extends Component {
  by: Node | null = null;
  private readonly _wrong = new Remarks(WRONG);

  override onLoad(): void {
    this.node.on(RIGHT_CODE, () => this._say('密码正确'));
    this.node.on(WRONG_CODE, this._reply, this);
  }

  private _reply(code: string): void {
    if (code === LOVE.code) this._say(LOVE.line);
    else this._wrong.by(this._speaker, HOLD);
  }

  private _say(line: string): void {
    remark(this._speaker, line, HOLD);
  }

  private get _speaker(): Node {
    return this.by ?? this.node;
  }
}
