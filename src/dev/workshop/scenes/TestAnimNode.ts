import { Label } from '@/engine';
import { type AnimNode, bind, SceneBase } from '@/framework';
import { ChoiceList } from '@/shell/debug/ChoiceList';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';

type AnimNodeRow = TableRows['anim_node_db'];

/** Animated nodes, over and over. */
export class TestAnimNode extends SceneBase {
  labelTitle = bind(Label);
  layoutList = bind();
  animNode: AnimNode | null = null;

  override _getResourceName() {
    return '_devtest/TestAnimNode';
  }

  override onResourceLoaded() {
    super.onResourceLoaded();
    const rows: AnimNodeRow[] = [];
    mgrCfg.forDb_from_anim_node_db((_id, row) => void rows.push(row));
    const textOf = ({ id, name }: AnimNodeRow) => `${id}-${name}`;
    const list = new ChoiceList(this.layoutList, textOf, (row) => this.onSelectAnimNode(row));
    list.setDatas(rows);
    list.choose(rows[0]!);
  }

  override onDestroy(): void {
    if (this.animNode) mgrPool.put(this.animNode);
    super.onDestroy();
  }

  onSelectAnimNode({ id, name }: AnimNodeRow): void {
    this.labelTitle.text = `${id}-${name}`;
    if (this.animNode) mgrPool.put(this.animNode);
    const animNode = mgrPool.get('animNode', id);
    this.animNode = animNode;
    if (!animNode) return;
    this.nodeResource.addChild(animNode).setPosition(150, 0);
    animNode.registerEventCallback((event) => {
      if (event.name === 'finished') animNode.play();
    });
    animNode.play();
  }
}
