import { Component, type Node } from '@/engine';

/** One booth of the show, and who waits in it. */
export class Candidate extends Component {
  curtain: Node = null!;
  /** What the light throws on the curtain: nothing like her. */
  silhouette: Node = null!;
  monster: Node = null!;
  /** Goes with the monster, and tells of the hero once it is switched on. */
  reach: Node = null!;
  spotlight: Node = null!;
  /** What is heard as she comes out. */
  vow = '';
}
