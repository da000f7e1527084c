/*
 * Lists the rows of sound_db and plays the one that is tapped, with sliders for the music and
 * effect volumes. The tapped row stays in `_selected`, from where the menu can play it again. The
 * volumes themselves live in mgrSound: the sliders read them once at the start and write them on
 * each slide.
 */
import { Slider, SliderEvent } from '@/engine';
import { bind, DebugMenu, SceneBase } from '@/framework';
import { ChoiceList } from '@/shell/debug/ChoiceList';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import { mgrTip } from '@/shell/tips/mgrTip';

type SoundRow = TableRows['sound_db'];

/** Every sound of the game. A tap plays it. */
export class TestSound extends SceneBase {
  layoutBg = bind();
  layoutList = bind();
  sliderMusic = bind(Slider);
  sliderEffect = bind(Slider);
  private _selected: SoundRow | null = null;

  override _getResourceName() {
    return '_devtest/TestSound';
  }

  override onResourceLoaded() {
    super.onResourceLoaded();
    this.buildUi();
  }

  buildUi(): void {
    const rows: SoundRow[] = [];
    mgrCfg.forDb_from_sound_db((_id, row) => void rows.push(row));
    // A row with id 7, type 2 and name `door` reads `7[2]-door`.
    const textOf = ({ id, type, name }: SoundRow) => `${id}[${type}]-${name}`;
    new ChoiceList(this.layoutList, textOf, (row) => this.onSelectSound(row)).setDatas(rows);

    const menu = this.addChild(
      new DebugMenu(
        [
          ['播放', () => this._play()],
          ['停止', () => mgrSound.stopAll()],
        ],
        250,
        50,
      ),
    );
    menu.setPosition(320 - mgrDirector.width / 2, mgrDirector.height / 2 - 60);
    // The sliders get their positions before their listeners are attached, so opening the scene
    // writes no volume back.
    this.sliderMusic.progress = mgrSound.getMusicVolmue();
    this.sliderEffect.progress = mgrSound.getEffectVolume();
    this.sliderMusic.node.on(SliderEvent.slide, this.onSlideSliderMusic, this);
    this.sliderEffect.node.on(SliderEvent.slide, this.onSlideSliderEffect, this);
  }

  onSelectSound(row: SoundRow): void {
    this._selected = row;
    mgrSound.play(row.id);
  }

  onSlideSliderMusic(slider: Slider): void {
    mgrSound.setMusicVomue(slider.progress);
  }

  onSlideSliderEffect(slider: Slider): void {
    mgrSound.setEffectVolume(slider.progress);
  }

  /**
   * Until a row has been tapped `_selected` is null, and a tip asks for a choice instead.
   */
  private _play(): void {
    if (this._selected) mgrSound.play(this._selected.id);
    else mgrTip.showMsgTip('请先选择一个声音');
  }
}
