import { Component } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { TRIED } from '@/level/touch/AnswersTry';
import { Retort } from '../speech/Retort';
import { remark } from '../speech/remark';
import { heroOf } from './actor';

const GIGGLES = [
  '嘿嘿，痒！',
  '别戳，我是蛋！',
  '我又不是门，\n戳我干嘛？',
  '再戳就孵出来了~',
  '哎哟！\n蛋黄都晃了',
];
/** How many have been heard, in whatever level. */
let heard = 0;

/**
 * Beside an `AnswersTry`: the hero has a word for who pokes him, while nothing else is going on. A `Retort` that a level
 * gives him takes its place.
 */
export class Ticklish extends Component {
  override onLoad(): void {
    this.node.on(TRIED, this._giggle, this);
  }

  private _giggle(): void {
    if (this.node.getComponent(Retort)) return;
    if (heroOf(this.node)!.bHelpless || levelOf(this.node).controls.isHeld) return;
    const onBegin = () => heard++;
    remark(this.node, GIGGLES[heard % GIGGLES.length], undefined, { onBegin, about: this.node });
  }
}
