import { Component, cameraOf, type Node } from '@/engine';

/** On a child of the camera's layer, in a scene that lays something over its level: bubbles go there, above that. */
export class SpeechLayer extends Component {
  static over(speaker: Node): Node | null {
    const children = cameraOf(speaker)?.layer?.children ?? [];
    return children.find((child) => child.getComponent(SpeechLayer)) ?? null;
  }
}
