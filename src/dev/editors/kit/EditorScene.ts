import { color, Label } from '@/engine';
import { bind, DebugMenu, type DebugMenuItem, SceneBase } from '@/framework';
import { ChoiceList } from '@/shell/debug/ChoiceList';
import { mgrDirector } from '@/shell/director/mgrDirector';

const CHOSEN = color('#7fff7f');

/** An editor has the entries of its file in a list at the left, and a menu at the right. */
export class EditorScene extends SceneBase {
  labelTitle = bind(Label);
  layoutBg = bind();
  layoutList = bind();

  /** Each key once, in the order in which they first come. */
  protected addList(
    keys: readonly number[],
    word: string,
    onChoose: (key: number) => void,
  ): ChoiceList<number> {
    const textOf = (key: number) => `${word}-${key}`;
    const list = new ChoiceList(this.layoutList, textOf, onChoose, { chosenColor: CHOSEN });
    list.setDatas([...new Set(keys)]);
    return list;
  }

  protected addMenu(items: readonly DebugMenuItem[], width: number): DebugMenu {
    const menu = this.addChild(new DebugMenu(items, width, 50), 1);
    const place = () =>
      menu.setPosition(mgrDirector.width / 2 - width - 10, mgrDirector.height / 2 - 60);
    this.registerListeners({ MSG_VIEW_RESIZE: place });
    place();
    return menu;
  }

  protected leave(): void {
    mgrDirector.warpSceneWithEffect('vHubScene');
  }
}
