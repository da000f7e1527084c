import { color, getHost, Label, loadFile, Node } from '@/engine';
import {
  bind,
  DebugMenu,
  DebugMouseControlNode,
  LayerColor,
  type Particle,
  type ReuseCell,
  ReuseLayouterVGrid,
  ReuseList,
  SceneBase,
  Timer,
  Tools,
  type ViewContext,
} from '@/framework';
import { makeLabel, WHITE } from '@/shell/debug/makeLabel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import { mgrTip } from '@/shell/tips/mgrTip';

type ParticleRow = TableRows['particle_db'];

const CHOSEN = color('#7fff7f');

/** Room for six large previews side by side. */
const RANGE = { minWidth: 2500, maxWidth: 2500, minHeight: 768, maxHeight: 768 };

/** All sparks at once; the chosen ones can be looked at from near. */
export class TestParticle extends SceneBase {
  layoutBg = bind();
  labelTitle = bind(Label);
  nodeFrontBalck = bind();
  nodeContent = bind();

  selectedParticleId = '';
  particle: Particle | null = null;
  nodeUIRoot = new DebugMouseControlNode();
  reuseList = new ReuseList<ParticleRow>();
  private _previews = new Map<Node, Particle | null>();

  constructor(context: ViewContext = {}) {
    context.resolutionRange ??= RANGE;
    super(context);
  }

  override _getResourceName() {
    return '_devtest/TestParticle';
  }

  override onResourceLoaded() {
    super.onResourceLoaded();
    const { width, height } = mgrDirector.size;
    this.setContentSize(width, height);
    getHost().log('log', 'mgrDirector.size', width, height);
    Timer.callLater(1, () => this.buildUi(), this);
  }

  override onDestroy(): void {
    for (const preview of this._previews.values()) if (preview?.isValid) mgrPool.put(preview);
    this._dispose();
    super.onDestroy();
  }

  buildUi(): void {
    this._buildList();
    this._buildMenu();
    this.addChild(this.nodeUIRoot, 1).setPosition(0, -this.height / 4);
    const marker = this.nodeUIRoot.addChild(new LayerColor(color('#ff0000')), 2);
    marker.setContentSize(4, 4);
  }

  onSelectParticleId(id: string): void {
    this.selectedParticleId = id;
    this.reuseList.refreshActiveCells();
    this.labelTitle.text = `${id}-${mgrCfg.get_from_particle_db(id)?.name}`;
    this._dispose();
    const particle = mgrPool.get('particle', id);
    if (!particle) return;
    this.nodeUIRoot.addChild(particle);
    // One that plays once goes by itself.
    if (!particle.bAutoRemoveOnFinish) this.particle = particle;
  }

  private _dispose(): void {
    if (this.particle) mgrPool.put(this.particle);
    this.particle = null;
  }

  private _buildMenu(): void {
    const { width, height } = this;
    const playOnce = () => {
      const { x, y } = this.worldPosition;
      const [dx, dy] = [Tools.random(-width / 2, width / 2), Tools.random(-height / 2, height / 2)];
      mgrTip.playParticleOnce(this.selectedParticleId, x + dx, y + dy);
    };
    const readData = async () => {
      const row = mgrCfg.get_from_particle_db(this.selectedParticleId);
      if (row) getHost().log('log', JSON.stringify(await loadFile(`${row.filename}.json`)));
    };
    const menu = new DebugMenu(
      [
        ['resetZoom', () => this.nodeUIRoot.reset()],
        ['dispose', () => this._dispose()],
        ['playOnce', playOnce],
        ['show/hide b', () => void (this.nodeFrontBalck.active = !this.nodeFrontBalck.active)],
        ['读取数据', readData],
      ],
      250,
      50,
    );
    this.addChild(menu, 2).setPosition(width / 2 - 260, height / 2 - 60);
  }

  private _buildList(): void {
    const rows: ParticleRow[] = [];
    mgrCfg.forDb_from_particle_db((_id, row) => void rows.push(row));
    const layouter = new ReuseLayouterVGrid().setCellSize(292, 292).setCols(6);
    this.reuseList
      .setLayouter(layouter.setGap(4, 4).setPending(4))
      .setCreator((cell) => this._createCell(cell))
      .setSetter((cell, row) => this._fillCell(cell, row));
    this.nodeContent.addChild(this.reuseList);
    this.reuseList.setContentSize(this.width, this.height);
    this.reuseList.setDatas(rows);
  }

  private _createCell(cell: ReuseCell<ParticleRow>): void {
    cell.addChild(new Node('preview')).setContentSize(300, 300);
    const back = cell.addChild(new LayerColor({ r: 0, g: 0, b: 0, a: 63 }));
    back.setContentSize(cell.width, cell.height);
    makeLabel(cell, '', 0, -120).node.name = 'title';
    Tools.registerTouchHandler(cell, (event) => {
      if (event.isClick()) this.onSelectParticleId(cell.data.id);
    });
  }

  private _fillCell(cell: ReuseCell<ParticleRow>, { id, name }: ParticleRow): void {
    const title = cell.find('title')!;
    title.getComponent(Label)!.text = `${id}-${name}`;
    title.color = id === this.selectedParticleId ? CHOSEN : WHITE;
    const old = this._previews.get(cell);
    if (old?.particleData?.id === id) return;
    if (old?.isValid) mgrPool.put(old);
    const preview = mgrPool.get('particle', id);
    this._previews.set(cell, preview);
    if (preview) cell.find('preview')!.addChild(preview);
  }
}
