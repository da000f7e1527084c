/*
 * Groups the picture paths by folder and shows the pictures of one folder as tiles with their
 * names and sizes. `listFolders` makes the groups once at the start, and `openGroup` hands a
 * folder's paths to `_things`. Each path is then the key for both the caption and the sprite.
 */
import { type Node, picturePaths, pictureSize, Sprite } from '@/engine';
import { TiledGallery } from '../kit/TiledGallery';

interface Folder {
  readonly path: string;
  readonly pictures: string[];
}

const ROOM = 112;

/** Every picture of the game, by folder. */
export class vPictureGallery extends TiledGallery<Folder, string, { folder?: string }> {
  override onResourceLoaded() {
    super.onResourceLoaded();
    const folders = listFolders();
    const first = folders.find(({ path }) => path === (this.context.folder ?? '2d/game/common'));
    // A folder that isn't found gives way to the first in the list.
    this._build(folders, first ?? folders[0]!);
  }

  groupName({ path, pictures }: Folder): string {
    return `${path.replace('2d/', '')}  ${pictures.length}`;
  }

  openGroup({ path, pictures }: Folder): void {
    this._title.text = `${path}/`;
    this._things.scrollToIndex(0, undefined, 0);
    this._things.setDatas(pictures);
  }

  thingName(path: string): string {
    const { width, height } = pictureSize(path);
    return `${path.slice(path.lastIndexOf('/') + 1)}  ${width}×${height}`;
  }

  createTile(stage: Node): void {
    stage.addComponent(Sprite);
  }

  fillTile(stage: Node, path: string): void {
    const { width, height } = pictureSize(path);
    stage.getComponent(Sprite)!.path = path;
    stage.setContentSize(width, height);
    // Large pictures shrink to fit and small ones keep their size: 224×56 gives min(1, 0.5, 2) =
    // 0.5, and 40×40 stays at 1.
    stage.setScale(Math.min(1, ROOM / width, ROOM / height));
  }
}

function listFolders(): Folder[] {
  const folders = new Map<string, string[]>();
  // Sorted first, because the map keeps the order in which folders are first met. Only the part
  // before the last slash counts, so a subfolder is a group of its own.
  for (const path of picturePaths().sort()) {
    const folder = path.slice(0, path.lastIndexOf('/'));
    folders.set(folder, [...(folders.get(folder) ?? []), path]);
  }
  return [...folders].map(([path, pictures]) => ({ path, pictures }));
}
