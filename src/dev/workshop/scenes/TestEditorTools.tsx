import { vEditorNodeController } from '@/dev/editors/tools/vEditorNodeController';
import { vEditorSaveImg } from '@/dev/editors/tools/vEditorSaveImg';
import { instantiate, Sprite, Widget } from '@/engine';
import { SceneBase } from '@/framework';
import { Backdrop } from '@/shell/debug/Frame';

const easel = (path: string) => (
  <node>
    <Backdrop />
    <node name="easel" x={-64}>
      <node name="framed">
        <node name="picture">
          <Sprite path={path} />
        </node>
      </node>
    </node>
  </node>
);

/** A picture between the image saver and the node panel. */
export class TestEditorTools extends SceneBase<{ picture?: string }> {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.addComponent(Widget, { left: 0, right: 0, top: 0, bottom: 0 });
    this.addChild(instantiate(easel(this.context.picture ?? '2d/ui/hub/logo')));
    const [targetNodeParent, targetNode] = [this.find('easel')!, this.find('framed')!];
    const info = { width: 400, height: 260, scale: 0.6 };
    this.addChild(new vEditorSaveImg({ info, targetNode, targetNodeParent }));
    this.addChild(new vEditorNodeController({ target: this.find('picture')! }));
  }
}
