/*
 * Shows lists, pages, touch, tweens and effects of the framework, picked from a menu. `_open`
 * destroys what stands on `_stage` and then runs the chosen show, which builds its nodes there, so
 * a show need not clean up after itself. The dialog and the effects go through mgrTip and the wind
 * is added to the scene itself, so `_open` does not remove those.
 */
import { app, color, type Label, Node, Sprite } from '@/engine';
import {
  CustomTween,
  DebugMenu,
  EffectGoneWithWind,
  LayerColor,
  ReuseLayouterVBox,
  ReuseList,
  registerTouchHandler,
  SceneBase,
  singlePageReuseList,
} from '@/framework';
import { makeLabel } from '@/shell/debug/makeLabel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrTip } from '@/shell/tips/mgrTip';

const CRATE = '2d/game/common/crate';

/** The framework's pieces at work, one at a time. `?context={"show":"pages"}` begins with one of them. */
export class TestWidgets extends SceneBase<{ show?: string }> {
  /**
   * The parent of what a show builds. The node itself stays for the life of the scene; only its
   * children are exchanged.
   */
  private _stage = new Node('stage');

  override onResourceLoaded() {
    super.onResourceLoaded();
    const { width, height } = mgrDirector.size;
    this.addChild(new LayerColor(color('#4a6482'))).setContentSize(2 * width, 2 * height);
    // Moved to the right to leave room for the menu at the left edge. Whatever has to be centred
    // on the screen must take this offset back, as `_showBlink` does.
    this.addChild(this._stage).x = 120;
    const shows: Record<string, () => void> = {
      list: () => this._showList(),
      pages: () => this._showPages(),
      dialog: () => void mgrTip.alertPrompt('提示', '门飞起来啦！', '好的'),
      touch: () => this._showTouch(),
      tweens: () => this._showTweens(),
      blink: () => this._showBlink(),
      wind: () => this._showWind(),
      effects: () => this._showEffects(),
    };
    const items = Object.entries(shows).map(
      ([name, show]) => [name, () => this._open(show)] as const,
    );
    this.addChild(new DebugMenu(items, 180, 44), 1).setPosition(-width / 2 + 12, height / 2 - 12);
    this._open(shows[this.context.show ?? 'list']!);
  }

  private _open(show: () => void): void {
    this._stage.destroyAllChildren();
    show();
  }

  /**
   * The creator builds what cells have in common, and the setter writes what depends on the
   * number. Nothing about a single row may therefore be fixed in the creator.
   */
  private _showList(): void {
    const list = new ReuseList<number>();
    const count = makeLabel(this._stage, '', 0, 245);
    list
      .setLayouter(new ReuseLayouterVBox().setCellSize(440, 56).setGap(6).setPending(6))
      .setCreator((cell) => {
        cell.addChild(new LayerColor(color('#3d5a80'))).setContentSize(440, 56);
        const picture = cell.addChild(new Node());
        picture.setPosition(-190, 0);
        picture.setContentSize(40, 40);
        picture.addComponent(Sprite, { path: CRATE, sizeMode: 'custom' });
        makeLabel(cell, '').node.name = 'text';
      })
      .setSetter((cell, data) => {
        // The label is taken as the first component of the node named `text`, so a component added
        // ahead of it would break this.
        (cell.find('text')!.components[0] as Label).text = `第 ${data} 关`;
        count.text = `1000 行，${list.cells.length} 个格子`;
      });
    this._stage.addChild(list).y = -20;
    list.setContentSize(440, 470);
    // The numbers run from 1 to 1000, so they can be shown as they are.
    list.setDatas(Array.from({ length: 1000 }, (_, i) => i + 1));
  }

  private _showPages(): void {
    const pager = new singlePageReuseList<string>();
    const colors = ['#5fb365', '#f7b733', '#6ec6f1', '#b9794f'];
    pager
      .setCreator((page) => {
        page.addChild(new LayerColor(color('#ffffff'))).setContentSize(420, 300);
        makeLabel(page, '', 0, 0, 60).node.name = 'text';
      })
      .setSettor((page, tint) => {
        // Relies on the coloured layer being the first child that the creator adds to a page.
        (page.children[0] as LayerColor).nodeSprite.color = color(tint);
        // The page number comes from the colour's place in the list: `#f7b733` is at index 1 and
        // shows 2. Colours have to differ, since a repeated one would show the number of its first
        // place.
        (page.find('text')!.components[0] as Label).text = `${colors.indexOf(tint) + 1}`;
      })
      .setLoop(true)
      .setTouchEnable(true)
      .setDatas(colors);
    this._stage.addChild(pager).setContentSize(760, 560);
    pager.moveToPage(0);
    makeLabel(this._stage, '左右滑动翻页', 0, -200);
  }

  private _showTouch(): void {
    const crate = this._stage.addChild(new Node('crate'));
    crate.addComponent(Sprite, { path: CRATE });
    crate.setScale(2);
    const text = makeLabel(this._stage, '拖动箱子', 0, 200, 28);
    registerTouchHandler(crate, (event) => {
      // Moving by the delta keeps the crate at the same distance from the finger, wherever it was
      // taken hold of.
      const { x, y } = event.getDelta();
      crate.setPosition(crate.x + x, crate.y + y);
      text.text = event.isClick() ? '点击' : event.name;
    });
  }

  private _showTweens(): void {
    const tweens: [string, (node: Node) => unknown][] = [
      ['easeUpDownFlutter', (node) => CustomTween.easeUpDownFlutter(node)],
      ['roke', (node) => CustomTween.roke(node)],
      ['scalePop', (node) => CustomTween.scalePop(node)],
      ['rotateForever', (node) => CustomTween.rotateForever(node)],
      ['scaleForever', (node) => CustomTween.scaleForever(node)],
      ['floatNode', (node) => CustomTween.floatNode(node, 12)],
      ['shake', (node) => CustomTween.shake(node, 0.2)],
      ['shake1', (node) => CustomTween.shake1(node)],
    ];
    for (const [i, [name, begin]] of tweens.entries()) {
      const place = this._stage.addChild(new Node(name));
      // Two rows of four, 170 apart and centred on the stage: the columns are at -255, -85, 85 and
      // 255. Index 5 is in column 1 of the second row, at -85, -80.
      place.setPosition(((i % 4) - 1.5) * 170, i < 4 ? 120 : -80);
      // The tween gets this inner crate and not its place, so the caption stays still and a tween
      // that sets a position can't undo the layout.
      const crate = place.addChild(new Node());
      crate.addComponent(Sprite, { path: CRATE });
      makeLabel(place, name, 0, -70);
      begin(crate);
    }
    const label = makeLabel(this._stage, '', 0, -220, 30);
    CustomTween.wordForWordShow(label, '小蛋人走进门里，却发现门不见了！');
  }

  private _showBlink(): void {
    const eye = CustomTween.newEffectBlink();
    // It covers the whole screen, which this stage is not the middle of.
    eye.x = -this._stage.x;
    this._stage.addChild(eye);
    // Each step starts from the end of the one before, and the eye removes itself after the last.
    // If another show is opened sooner, it goes with the other children of the stage.
    eye.open(1.2, () => eye.close(0.6, () => eye.open(0.6, () => eye.destroy())));
  }

  private _showWind(): void {
    this._showTweens();
    // The order matters here. The crates are put up and the renderer is stepped with no time
    // passing before the effect is made; only then is the stage emptied. Emptied sooner, it would
    // have no crates on it when the effect is made.
    app.renderer?.step(0);
    const wind = new EffectGoneWithWind('test_gone_with_wind');
    this._stage.destroyAllChildren();
    this.addChild(wind, 2).playStage2();
  }

  private _showEffects(): void {
    // The effects are not added to the stage, so their offsets are counted from its world
    // position.
    const { x, y } = this._stage.worldPosition;
    mgrTip.playAnimNodeOnce('vyl_yanhua_01', x - 180, y + 60);
    mgrTip.playAnimNodeOnce('ruv_jinbi_boom', x + 160, y + 100);
    mgrTip.playAnimNodeOnce('vyl_smoke', x + 160, y - 100);
    mgrTip.playParticleOnce('kez_star_once_01', x, y - 60);
    mgrTip.playSpineOnce('ui_qiaomen', x - 180, y - 130, 1, undefined, 'qiqiu');
  }
}
