import { type Node, Rect, screenToWorld } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { sceneOf } from '@/level/scene/sceneOf';

/** Pixels that the finger goes before the tag shows, and that the tag floats above it. */
const THRESHOLD = 30;
const ABOVE = 40;

/**
 * The scene's own restart button can be pulled into the level: `tag`, a hidden node of the prefab, then floats over
 * the finger. A tap still restarts.
 * @param onMove gets a box of the button's size around the tag, in the level's world
 */
export function dragRestartButton(tag: Node, onMove: (box: Rect) => void): void {
  const scene = sceneOf(tag);
  const button = scene.buttonRestart.node;
  const level = scene._map;
  scene.nodeBtnRestart.zIndex = 1;
  tag.active = false;
  scene.addChild(tag, 2);

  const pull = (event: EventTouchEx) => {
    const { x, y } = event.getLocation();
    tag.active ||= Tools.pDistance({ x, y }, event.getStartLocation()) >= THRESHOLD;
    if (!tag.active) return;
    tag.worldPosition = { x, y: y + ABOVE + tag.height / 2 };
    const at = screenToWorld(level, tag.worldPosition);
    const { width, height } = button;
    onMove(new Rect(at.x - width / 2, at.y - height / 2, width, height));
  };
  registerTouchHandler(button, (event) => {
    if (event.name === 'moved') pull(event);
    else tag.active = false;
  });
}
