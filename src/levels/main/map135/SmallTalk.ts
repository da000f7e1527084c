import type { Node } from '@/engine';
import { cutScene, remark, say, TRIED } from '@/level/kit';
import type { HidingPlace } from './HidingPlace';
import type { map135 } from './map135';

/** What is said before the thief comes. The guard is sure of himself, whatever is done with him. */
export class SmallTalk {
  constructor(private readonly _level: map135) {
    const { nodeRole, nodeBaoAn: guard, nodeGou: dog, nodeZhuanShi, nodeHuaPing } = _level;
    const answer = (tried: Node, who: Node, line: string) =>
      tried.children.at(-1)!.on(TRIED, () => remark(who, line));
    answer(guard, guard, '有我在，放心！');
    answer(dog, dog, '汪！');
    for (const treasure of [nodeZhuanShi, nodeHuaPing]) answer(treasure, nodeRole, '得我过去拿');
  }

  onLifted(thing: Node): void {
    if (thing === this._level.nodeBaoAn) this._say(thing, '哎，我上班呢！');
    if (thing === this._level.nodeGou) this._say(thing, '汪？');
  }

  onHidden(thing: Node, place: HidingPlace): void {
    const { nodeRole, nodeBaoAn, nodeGou, nodeZhuanShi, nodeZhanGui1, nodeZhanGui2 } = this._level;
    const bOnWatch = place === nodeZhanGui2;
    if (thing === nodeZhuanShi)
      this._say(nodeRole, place === nodeZhanGui1 ? '诱饵放好了' : '他总找不到了吧？');
    else if (thing === nodeGou && bOnWatch) this._say(thing, '汪汪！');
    else if (thing === nodeBaoAn && bOnWatch) this._say(thing, '包在我身上！');
    else this._say(nodeRole, '这能防贼吗……');
  }

  private _say(who: Node, line: string): void {
    cutScene(this._level, say(who, line));
  }
}
