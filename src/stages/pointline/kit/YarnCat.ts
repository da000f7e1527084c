import { backOut, bounceOut, Component, delay, moveTo, seq } from '@/engine';
import { Retort, remark } from '@/level/kit/speech';
import { sceneOf } from '@/level/scene/sceneOf';
import { TRIED } from '@/level/touch/AnswersTry';

export const FACES = ['Asleep', 'Awake', 'Glad'] as const;
type Face = (typeof FACES)[number];

/** Seconds for which a noise keeps her awake. */
const AWAKE = 1.6;
/** Where the end of the thread hangs from her shelf. */
const THREAD_END = { x: -50, y: -64 };

/** She has other excuses from board to board, and something else to say once all is untangled. */
const JOKES = [
  { denies: ['呼……不是我弄的', '毛线自己会打结', '你有证据吗？'], mourns: '我绕了一上午！' },
  { denies: ['别吵，在做梦……', '梦见一条大鱼', '被你吵跑了！'], mourns: '我的作品！' },
  { denies: ['我只伸了一爪', '好吧，四爪都上了', '尾巴也有份……'], mourns: '明天我再绕！' },
  { denies: ['这叫现代艺术', '乱？这叫有层次', '人类不懂猫'], mourns: '艺术毁了……' },
  { denies: ['昨晚风大……', '屋里哪来的风？', '……我打的喷嚏'], mourns: '阿嚏！啊，没了' },
];

/** She has made the tangle, sleeps beside it, and can't help looking when wool rolls. */
export class YarnCat extends Component {
  /** What she says of this board once all is untangled; without it, one of her usual laments. */
  surprise = '';

  private _awakeFor = 0;

  override onLoad(): void {
    const wool = this.node.find('wool')!;
    const { x, y } = wool;
    this.node.on(TRIED, () => this.look('Awake'));
    wool.on(TRIED, () => {
      if (wool.x !== x) return;
      this.look('Awake', 2.4);
      remark(this.node, '喵！那团是我的！', 1.6);
      const fall = moveTo(0.7, THREAD_END.x, THREAD_END.y).ease(bounceOut);
      wool.runAction(seq(fall, delay(0.8), moveTo(0.4, x, y).ease(backOut)));
    });
  }

  override start(): void {
    this.node.getComponent(Retort)!.line = this._jokes.denies;
  }

  override update(dt: number): void {
    if (this._awakeFor <= 0) return;
    this._awakeFor -= dt;
    if (this._awakeFor <= 0) this._show('Asleep');
  }

  /** Then she is asleep again. */
  look(face: Face, seconds = AWAKE): void {
    this._awakeFor = seconds;
    this._show(face);
  }

  /** All her work is undone. */
  mourn(): void {
    this.look(this.surprise ? 'Glad' : 'Awake', Infinity);
    remark(this.node, this.surprise || this._jokes.mourns, 2);
  }

  private get _jokes() {
    const { stageId = 0 } = sceneOf(this.node).context;
    return JOKES[stageId % JOKES.length];
  }

  private _show(face: Face): void {
    for (const each of FACES) this.node.find(each)!.active = each === face;
  }
}
