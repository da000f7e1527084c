import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map014 } from './map014';

/** All motion is relative, also to a door. */
export class DoorHasNotMoved extends Aside {
  override during({ nodeBubble, nodeRaft: raft, nodeShore: shore }: map014) {
    return [
      until(() => raft.worldPosition.x - raft.width / 2 < shore.worldPosition.x + 8),
      say(nodeBubble, '我可没动！\n是岸自己过来的'),
    ];
  }
}
