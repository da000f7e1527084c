import { ViewBase } from '@/framework';

/** Shows which way to slide: to the right, unless mirrored. */
export class vGuideArrow extends ViewBase {
  override _getResourceName(): string {
    return 'node/vGuideArrow';
  }
}
