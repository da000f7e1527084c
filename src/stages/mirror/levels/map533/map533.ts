import { bounceOut, call, delay, later, meanwhile, moveTo, on, put, until } from '@/engine';
import { Tools } from '@/framework';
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
  type Saying,
  StaysInSight,
  say,
  sound,
  TRIED,
  vanish,
} from '@/level/kit';
import { DanglingKeyLevel } from '@/sets/danglingKey';
import { LetsGo } from './LetsGo';
import { Lightens } from './Lightens';

const RETORTS = {
  CC_nodeKey: ['我有气球坐，\n你有吗？', '羡慕吧？\n你也找一个呀'],
  balloon2: ['拍不破！\n我皮厚', '别拍啦，\n拉我走呀'],
  pot: ['我就是个压秤的', '气球借你，\n别把我也带走'],
};
/** The coin in the pit: what it says when poked, when it has got the balloon, and to who has jumped for it. */
const BAIT = {
  poked: ['富贵就在这儿，\n来呀来呀~', '伸手就拿？\n那可不叫险'],
  rises: '我先富起来啦！\n你慢慢跳~',
  lost: '险是真的，\n富贵嘛……再说',
  eaten: '咔嚓……\n富贵是巧克力味的！',
};
const CRUNCH_SOUND = 221;
/** Pixels from his middle within which he gets hold of it. */
const GRASP = 58;
/** Not over the balloon above him. */
const BESIDE_HIM: Saying = { at: { x: -40, y: 50 }, toThe: 'left' };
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
    yellow.addComponent(LetsGo, { names: ['CC_nodeRole', 'bait'] });
    this._layBait();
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
      later(() => {
        if (!this._isKeyInPit) return null;
        return balloon.isTied
          ? say(hero, '把我的气球\n借它使使？', { hold: 2.5, ...BESIDE_HIM })
          : say(hero, '黄气球能捞它上来吧？', { hold: 2.5 });
      }),
      until(() => this.nodeKey.active && this.nodeKey.y > 0),
      letKeySay(RETORTS.CC_nodeKey),
      later(() => hero.x < this.nodeKey.x && say(hero, '钥匙有气球坐……\n那我呢？', { hold: 2.5 })),
    );
  }

  /** Riches, as the title has them: whoever wants them first gets a joke. */
  private _layBait(): void {
    const { nodeRole: hero } = this;
    const bait = this.find('bait')!;
    bait.addComponent(Retort, { line: BAIT.poked });
    const isInReach = () =>
      Tools.distance(bait.x, bait.y, hero.x, hero.y + hero.height / 2) < GRASP;
    cutScene(
      this,
      until(() => bait.y > GROUND_Y + 40),
      meanwhile(say(bait, BAIT.rises, { passing: true, hold: 2 })),
      until(() => isInReach() && !this.controls.isHeld),
      vanish(bait),
      sound(CRUNCH_SOUND),
      say(hero, BAIT.eaten, { passing: true, hold: 2 }),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.dead]]: () => bait.active && remark(bait, BAIT.lost, 1.6),
    });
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
