import { bounceOut, call, delay, later, moveTo, on, put, until } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  GROUND_Y,
  lastWord,
  onTap,
  Retort,
  remark,
  StaysInSight,
  say,
  sound,
  TRIED,
} from '@/level/kit';
import { DanglingKeyLevel } from '@/sets/danglingKey';
import { Lightens } from './Lightens';

const RETORTS = {
  CC_nodeKey: ['我有气球坐，\n你有吗？', '羡慕吧？\n你也找一个呀'],
  balloon2: ['拍不破！\n我皮厚', '别拍啦，\n拉我走呀'],
  pot: ['我就是个压秤的', '气球借你，\n别把我也带走'],
};
/** The key among the spikes. */
const FALLEN = '别戳了，\n这儿够扎的！';
/** What all the danger was good for, once the card of the win is open. */
const RICHES = {
  after: 0.8,
  from: 300,
  beside: 92,
  line: '富贵：一枚。\n风险：自理~',
  sound: 108,
};

/** 富贵险中求 The pit has grown. This time it isn't the key that needs the yellow balloon, but the hero. */
export class map533 extends DanglingKeyLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero } = this;
    const yellow = this.find('balloon2')!;
    const balloon = yellow.addComponent(Lightens, { hero });
    yellow.addComponent(StaysInSight);
    const lookAcross = () => {
      if (!balloon.isTied) remark(hero, '好宽！我要是轻一点就好了');
    };
    for (const [name, line] of Object.entries(RETORTS)) {
      this.find(name)!.addComponent(Retort, { line });
    }
    onTap(yellow, () => yellow.emit(TRIED));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: lookAcross });
    const letKeySay = (line: Retort['line']) =>
      call(() => void (this.nodeKey.getComponent(Retort)!.line = line));
    cutScene(
      this,
      until(() => this._isKeyInPit),
      letKeySay(FALLEN),
      say(hero, '糟了，钥匙掉坑里了！', { hold: 2.5 }),
      delay(3),
      later(() => (this._isKeyInPit ? say(hero, '黄气球能捞它上来吧？', { hold: 2.5 }) : null)),
      until(() => this.nodeKey.active && this.nodeKey.y > 0),
      letKeySay(RETORTS.CC_nodeKey),
      say(hero, '钥匙有气球坐……\n那我呢？', { hold: 2.5 }),
    );
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: door } = this;
    const coin = this.find('riches')!;
    const x = door.x - RICHES.beside;
    cutScene(
      this,
      delay(RICHES.after),
      on(coin, put({ x, y: GROUND_Y + RICHES.from })),
      appear(coin),
      on(coin, moveTo(0.8, x, GROUND_Y + 24).ease(bounceOut)),
      sound(RICHES.sound),
      lastWord(coin, RICHES.line, { at: { x: 0, y: 34 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 90, width: 680 };
  }

  private get _isKeyInPit(): boolean {
    return this.nodeKey.y < GROUND_Y;
  }
}
