import { all, call, delay, meanwhile, moveTo, type Node, on, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  hush,
  overlaps,
  play,
  remark,
  say,
  TRIED,
  vanish,
  win,
} from '@/level/kit';
import { dissolve, dragTile, pounce, reveal, snapIn } from '@/stages/words/kit';

/** Of the new character, when it stands in its square. */
const MO_IN_SQUARE = 0.66;
/** What 小黑 reads where a character lies under 黑, and what he thinks of one that has left the sign. */
const UNDER_HEI: Record<string, string> = {
  市: '黑市？\n我可不逛黑市！',
  则: '黑规则？\n我最喜欢了！',
};
const OFF_THE_SIGN: Record<string, string> = {
  市: '菜市场搬到\n马路上啦？',
  则: '“则”掉了？\n更没人管我喽！',
  土: '往马路上倒土？\n连我都不干！',
};
/** Where he waits from now on, seen from where he has danced among the cars. */
const PAVEMENT_UP = 92;
/** Seconds from the win, so that they are seen on its card. */
const ON_CARD = { close: 0.9, hop: 1.5 };

/** 如何让小黑遵守规则. The 土 of 城 makes 黑 into 墨, and the sign 城市规则 into 墨守成规. */
export class map5001 extends mapBase {
  nodeTargetMo = bind();
  nodeTargetShi = bind();
  nodeTargetTu = bind();
  nodeTargetZe = bind();
  /** 小黑 himself, and his name beside him. */
  nodeWordHei = bind();
  nodeWordHei1 = bind();
  nodeWordMo = bind();
  nodeWordShi = bind();
  nodeWordShou = bind();
  /** Where it is still to be written. */
  nodePaleShou = bind();
  nodeWordTu = bind();
  nodeWordZe = bind();
  nodeWordGui = bind();
  nodeCar = bind();
  /** The traffic light. */
  nodeRed = bind();
  nodeGreen = bind();

  private _bMoEnd = false;
  private _bShiEnd = false;
  private _bZeEnd = false;
  private _bGameEnd = false;
  /** Times that he has stumbled over the sign. */
  private _stumbles = 0;

  /** The sign, and below it who now keeps to it. */
  override get winView(): WinView {
    return { at: this.nodeTargetShi, above: -80, width: 880 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    dragTile(this.nodeWordTu, {
      targets: [{ at: this.nodeTargetTu, onDrop: () => this._makeMo() }],
      miss: 'home',
      onMiss: () => this._answerDrop(this.nodeWordTu, '土', '一脸土！\n我更黑了'),
    });
    this._letClear(this.nodeWordShi, '市', (bAway) => (this._bShiEnd = bAway));
    this._letClear(this.nodeWordZe, '则', (bAway) => (this._bZeEnd = bAway));
    this._answer(this.nodeWordHei1, '“黑”字脚下空空的，走不动');
    this._answer(this.nodeWordGui, '“规”字最守规矩，拉不动');
    this.nodePaleShou.on(TRIED, () => {
      if (this._bMoEnd) this.checkEnd();
      else remark(this.nodeWordHei, '这个“守”，等前面的字呢', 2, { about: this.nodePaleShou });
    });
    for (const character of this.find('labelDesc')!.children) {
      this._answer(character, '题目不借！看路牌吧');
    }
    cutScene(this, delay(0.6), say(this.nodeWordHei, '红灯？我偏要走！', { hold: 2.5 }));
  }

  /** 小黑 has a word for what can't be taken. */
  private _answer(thing: Node, words: string): void {
    thing.on(TRIED, () => remark(this.nodeWordHei, words, 2, { about: thing }));
  }

  /** Before 守 only 墨 makes sense; and 小黑 is no place for a character either. */
  private _answerDrop(tile: Node, text: string, ouch = `“${text}”砸到我啦！`): void {
    const { nodeWordHei: hei, nodeTargetTu: gap } = this;
    const isInTheStreet = tile.y < this.nodeTargetShi.y - tile.height;
    if (overlaps(tile, this.nodeTargetMo)) remark(hei, `“${text}守”？没听说过`);
    else if (overlaps(tile, hei)) remark(hei, ouch);
    else if (overlaps(tile, this.nodeCar)) remark(this.nodeCar, '嘀！\n车顶不拉货！');
    else if (gap.active && overlaps(tile, gap)) remark(hei, UNDER_HEI[text], 2);
    else if (isInTheStreet) remark(hei, OFF_THE_SIGN[text], 2);
  }

  /** A character too many, which has to leave the sign. */
  private _letClear(tile: Node, text: string, tell: (bAway: boolean) => void): void {
    dragTile(tile, {
      when: () => !this._bGameEnd,
      onStart: () => tell(false),
      onMiss: () => {
        tell(!overlaps(tile, this.nodeTargetShi) && !overlaps(tile, this.nodeTargetZe));
        this.checkEnd();
        if (!this._bMoEnd) this._answerDrop(tile, text);
      },
    });
  }

  private _makeMo(): void {
    const targets = [{ at: this.nodeTargetMo, onDrop: () => this._placeMo() }];
    cutScene(
      this,
      snapIn(this.nodeWordTu, this.nodeTargetTu),
      dissolve(0.1, this.nodeWordHei1, this.nodeTargetTu),
      call(() => dragTile(this.nodeWordMo, { targets, miss: 'home', onMiss: () => this._spill() })),
      reveal(0.3, this.nodeWordMo),
      say(this.nodeWordHei, '肚子里有墨水了？', { passing: true }),
    );
  }

  private _spill(): void {
    const { nodeWordHei: hei, nodeWordMo } = this;
    if (overlaps(nodeWordMo, hei)) remark(hei, '别泼！墨水要喝进肚里\n……不对，写上去！');
  }

  private _placeMo(): void {
    cutScene(
      this,
      snapIn(this.nodeWordMo, this.nodeTargetMo),
      meanwhile(on(this.nodeWordMo, scaleTo(0.1, MO_IN_SQUARE))),
      call(() => (this._bMoEnd = true)),
      call(() => this.checkEnd()),
    );
  }

  /** 小黑 stumbles over what is still too much for the saying. */
  private _readSign(): void {
    const shi = this._bShiEnd ? '' : '市';
    const ze = this._bZeEnd ? '' : '则';
    const trouble = this._stumbles > 0 ? '成语哪有这么长？' : '舌头打结了！';
    if (remark(this.nodeWordHei, `“墨守成${shi}规${ze}”？\n${trouble}`, 2.5)) this._stumbles++;
  }

  checkEnd(): void {
    if (this._bGameEnd || !this._bMoEnd) return;
    if (!this._bShiEnd || !this._bZeEnd) {
      this._readSign();
      return;
    }
    this._bGameEnd = true;
    const { nodeWordHei: hei, nodeWordGui: gui, nodeTargetShi: square } = this;
    cutScene(
      this,
      hush(hei),
      play(hei, 'idle'),
      vanish(this.nodeRed),
      appear(this.nodeGreen),
      meanwhile(dissolve(0.3, this.nodeWordShi, this.nodeWordZe)),
      meanwhile(delay(ON_CARD.close), on(gui, moveTo(0.4, square.x, square.y))),
      meanwhile(delay(ON_CARD.hop), pounce(hei, { x: hei.x, y: hei.y + PAVEMENT_UP }, 0.4)),
      all(reveal(0.3, this.nodeWordShou), win()),
    );
  }
}
