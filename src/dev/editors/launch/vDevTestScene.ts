/*
 * Fills a scroll list with a button for each entry, cloned from one template. The view's name and
 * its context are kept on the button node itself, and a single touch handler reads them back from
 * the event's target. A name that ends in "Dialog" opens over this scene; other names replace it.
 */
import { clone, Label, type Node, ScrollView } from '@/engine';
import { bind, type EventTouchEx, SceneBase, ScleableButton, Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';

type Entry = [caption: string, view: string, context?: object];

/**
 * Equal bounds leave just one size, 2500 by 768.
 */
const WIDE = { minWidth: 2500, maxWidth: 2500, minHeight: 768, maxHeight: 768 };

/**
 * The order here is that of the buttons, which come before those of the levels.
 */
const TOOLS: Entry[] = [
  ['_stageChoose', 'vStageChooseDialog'],
  ['_debugInfo', 'vDebugInfoDialog'],
  ['AnimNode', 'TestAnimNode'],
  ['Particle', 'TestParticle', { resolutionRange: WIDE }],
  ['Sound', 'TestSound'],
  ['Spine', 'TestSpine'],
  ['EditorMapGrid', 'vEditorMapGrid'],
  ['EditorTextureGrid', 'vEditorTextureGrid'],
  ['_GamePuzzle', 'vGamePuzzleScene'],
  ['vEditorMapForPointLine', 'vEditorMapForPointLine'],
  ['vStageLineChooseDialog', 'vStageLineChooseDialog'],
];

/** Ctrl+Q leads here: a button for every tool, and one for every level of the main line. */
export class vDevTestScene extends SceneBase {
  buttonBack = bind(ScleableButton, this.onTouchButtonBack);
  labelTitle = bind(Label);
  layoutBg = bind();
  nodeButtonItemTemplate = bind();
  nodeScrollViewContent = bind();
  scrollViewList = bind(ScrollView);

  override _getResourceName(): string {
    return 'scene/vDevTestScene';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
  }

  buildUi(): void {
    // The newest level first.
    const levels = mgrCfg
      .getDbAndSortByField('stage_db', '-id')
      .map(({ id }): Entry => [`_Game${id}`, 'vGameScene', { stageId: id }]);
    for (const [caption, view, context] of [...TOOLS, ...levels]) {
      const button = clone(this.nodeButtonItemTemplate);
      button.getChildByName('Label')!.getComponent(Label)!.text = caption;
      // The node's name doubles as the name of the view to open, so renaming a button changes
      // where it leads.
      this.nodeScrollViewContent.addChild(Object.assign(button, { name: view, context }));
      Tools.registerTouchHandler(button, this.onTouchButtonItem, this);
    }
    // Hidden after the loop, because a clone of an inactive node would be inactive too.
    this.nodeButtonItemTemplate.active = false;
    // Buttons go on hearing a touch that scrolls the list, so their handler has to tell a tap from
    // a drag by isClick.
    this.scrollViewList.cancelInnerEvents = false;
  }

  onTouchButtonItem(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const { name, context } = event.target as Node & { context?: object };
    // A copy: the director writes into it.
    if (name.endsWith('Dialog')) mgrDirector.openDialog(name, { ...context });
    else mgrDirector.warpSceneWithEffect(name, { ...context });
  }

  onTouchButtonBack(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.warpSceneWithEffect('vHubScene');
  }
}
