import type { Sprite } from '@/engine';
import { mgrDirector } from '../director/mgrDirector';

/** Shows an ad's picture from the web as large as it goes into the given box. */
export function showAdIcon(
  icon: Sprite,
  url: string,
  box: { width: number; height: number },
): void {
  mgrDirector.loadRes(
    url,
    'image',
    (_error, frame) => {
      if (!frame) return;
      icon.frame = frame;
      const scale = Math.min(
        box.width / frame.originalSize.width,
        box.height / frame.originalSize.height,
      );
      icon.node.setContentSize(frame.originalSize.width * scale, frame.originalSize.height * scale);
    },
    icon,
  );
}
