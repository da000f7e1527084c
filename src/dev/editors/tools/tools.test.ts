/*
 * Tests the number boxes, the panel that changes a target node, and the frame whose content is
 * saved as a picture. Values go in by typing, taps and drags, and are checked both on the target
 * and in the boxes. The scene is opened anew for each test, since they all change it.
 */
import { expect, test, vi } from 'vitest';
import { openForTest } from '@/dev/workshop/kit/openForTest';
import { EditBox, type Node, RenderTexture } from '@/engine';
import type { vEditorNodeController } from './vEditorNodeController';
import type { vEditorSaveImg } from './vEditorSaveImg';

async function open() {
  const desk = await openForTest<Node>('TestEditorTools');
  // The last two children, in this order: the cast would not notice if the scene arranged them
  // otherwise.
  const [saver, panel] = desk.scene.children.slice(-2) as [vEditorSaveImg, vEditorNodeController];
  const pull = async (handle: Node, x: number, y: number) => {
    const finger = await desk.hands.touch(handle);
    await finger.moveBy(x, y);
    await finger.lift();
  };
  return { ...desk, saver, panel, pull, target: panel.target! };
}

/**
 * What the user reads, which is rounded text and not the box's value.
 */
const shownIn = (holder: Node) => holder.getComponentInChildren(EditBox)!.text;

test('the arrows of a box step by its interval', async () => {
  const { scene, hands, panel, pull, target } = await open();
  const arrows = panel.nodeInputBoxScaleX.inputBox!.spriteArrow;
  const { x, y } = scene.convertToNodeSpaceAR(arrows.worldPosition);
  // Taps above the middle step up and those below step down: three up and one down from 1 make 1.2
  // in steps of 0.1.
  for (const side of [10, 10, 10, -10]) await hands.tap({ x, y: y + side });
  expect([target.scaleX, target.scaleY]).toEqual([1.2, 1]);
  // A step takes 6 pixels, so -14 is cut to two steps down, from 1.2 to 1.
  await pull(arrows, 0, -14);
  expect(shownIn(panel.nodeInputBoxScaleX)).toBe('1');
});

test('every box and button of the panel reaches the target', async () => {
  const { hands, host, panel, press, type, pull, target } = await open();
  const boxes = 'X Y ScaleX ScaleY Rot Order SkewX SkewY Apx Apy'.split(' ');
  // The boxes get 2 to 11, all different, so a value that reached the wrong property would show.
  for (const [i, box] of boxes.entries()) type(hands.find(`CC_nodeInputBox${box}`), `${i + 2}`);
  const { x, y, scaleX, scaleY, angle, zIndex, skewX, skewY, anchorX, anchorY } = target;
  expect([x, y, scaleX, scaleY, angle, zIndex, skewX, skewY, anchorX, anchorY]).toEqual(
    boxes.map((_, i) => i + 2),
  );

  // The arrows run in rows from the bottom left. The one at index 5 points right: 5 % 3 / 2 = 1
  // across, and row 1 / 2 = 0.5 up.
  for (const [i, arrow] of [...'↙↓↘←·→↖↑↗'].entries()) {
    await press(arrow, 0);
    expect([target.anchorX, target.anchorY]).toEqual([(i % 3) / 2, Math.floor(i / 3) / 2]);
    expect(shownIn(panel.nodeInputBoxApx)).toBe(`${target.anchorX}`);
  }
  await press('非等比缩放');
  // From here on a change of one scale carries the other along.
  type(panel.nodeInputBoxScaleY, '0.5');
  expect(shownIn(panel.nodeInputBoxScaleX)).toBe('0.5');
  await hands.tap(panel.labelPos);
  await pull(panel.nodePosDrag, -60, 0);
  expect([panel.nodeInputBoxX, panel.nodeInputBoxY].map(shownIn)).toEqual(['-100', '0']);
  expect(host.complaints).toEqual([]);
});

test('the target moves beneath the frame, whose content is handed over', async () => {
  const { host, saver, press, type, pull } = await open();
  await pull(saver.nodeMask, 40, -30);
  expect([saver.nodeInputX, saver.nodeInputY].map(shownIn)).toEqual(['40', '-30']);
  expect(saver.context.targetNode.x).toBeCloseTo(40);
  type(saver.nodeInputWidth, '-5');
  await press('隐藏');
  expect(saver.nodeMask.active).toBe(false);
  await press('显示');

  const steps: string[] = [];
  // The picture is replaced by its size, so the content handed over tells how large the frame was.
  vi.spyOn(RenderTexture.prototype, 'toPng').mockImplementation(function (this: RenderTexture) {
    return `${this.width}x${this.height}`;
  });
  // All three callbacks write to one list, which proves their order as well as their calls.
  host.offerFile = (name, content) => steps.push(`${name} ${content}`);
  saver.context.savePreCb = () => steps.push('before');
  saver.context.savePostCb = () => steps.push('after');
  await press('保存');
  // The width of -5 typed above ends up as 1, while the height is untouched.
  expect(steps).toEqual(['before', 'framed.png 1x260', 'after']);
});
