/*
 * Holds the scenes that main.ts shows for judging the engine by eye, each under its name. A scene
 * gets an empty node at the middle of the 1024 x 576 design area and hangs its subjects on it, so
 * x runs from -512 to 512 and y from -288 to 288. Small helpers add nodes, pictures and captions;
 * `shatter` serves the snapshot scene. Some scenes go on changing through actions after they were
 * built.
 */
import {
  Camera,
  call,
  color,
  delay,
  forever,
  Graphics,
  Label,
  Mask,
  moveBy,
  Node,
  ParticleSystem,
  Rect,
  RenderTexture,
  RichText,
  rotateBy,
  ScreenFixed,
  Skeleton,
  Sprite,
  seq,
} from '@/engine';

const add = (parent: Node, x: number, y: number, name = '') => {
  const node = parent.addChild(new Node(name));
  node.setPosition(x, y);
  return node;
};

/**
 * The node is named after its picture.
 */
const picture = (parent: Node, path: string, x: number, y: number) => {
  const node = add(parent, x, y, path);
  node.addComponent(Sprite, { path });
  return node;
};

const note = (parent: Node, text: string, x: number, y: number) => {
  const node = add(parent, x, y);
  node.addComponent(Label, { text, fontSize: 18 });
  return node;
};

function backdrop(parent: Node): void {
  const sky = add(parent, 0, 0, 'sky');
  sky.setContentSize(1280, 768);
  // Behind its siblings whatever the order in which they are added, as long as these keep a higher
  // zIndex. At 1280 x 768 it also reaches beyond the design area.
  sky.zIndex = -1;
  sky.color = color('#6ec6f1');
  sky.addComponent(Sprite, { path: '2d/ui/common/singleColor' });
}

/** Draws each subject on a node at the screen's centre. */
export const scenes: Record<string, (center: Node) => void> = {
  sprites(center) {
    backdrop(center);
    picture(center, '2d/game/common/balloonRed', -440, 180);
    const big = picture(center, '2d/game/common/balloonRed', -330, 160);
    big.scale = 2;
    const gray = picture(center, '2d/game/common/balloonRed', -220, 180);
    gray.getComponent(Sprite)!.gray = true;
    const tinted = picture(center, '2d/ui/common/singleColor', -140, 180);
    tinted.setContentSize(60, 60);
    tinted.color = color('#ffe08a');
    tinted.angle = 20;
    // A child of the tilted square, so it sits 40 along the tilted axis, and behind its parent.
    const child = picture(tinted, '2d/game/common/coin', 40, 0);
    child.zIndex = -1;
    note(center, '孩子在后面', -140, 110);

    const sliced = picture(center, '2d/ui/common/panel', 120, 170);
    sliced.getComponent(Sprite)!.type = 'sliced';
    sliced.setContentSize(320, 120);
    const tiled = picture(center, '2d/game/common/brick', 390, 170);
    tiled.getComponent(Sprite)!.type = 'tiled';
    tiled.setContentSize(160, 100);
    const soft = picture(center, '2d/game/common/balloonRed', -320, 180);
    Object.assign(soft.getComponent(Sprite)!, { type: 'soft', push: { x: 14, y: 8 } });

    // Direction, start and range of each filling, as fractions. The last range is negative, to
    // show a turn the other way.
    const fills = [
      ['horizontal', 0, 0.6],
      ['horizontal', 0.4, 0.6],
      ['vertical', 0, 0.5],
      ['radial', 0.25, 0.7],
      ['radial', 0, -0.25],
    ] as const;
    for (const [i, [fillType, fillStart, fillRange]] of fills.entries()) {
      const node = picture(center, '2d/ui/common/star', -400 + i * 120, -20);
      Object.assign(node.getComponent(Sprite)!, { type: 'filled', fillType, fillStart, fillRange });
      node.setContentSize(90, 90);
    }
    // Opacity passes down and colour does not, so the crates look half transparent but not red.
    // They overlap, which shows how opacity adds up.
    const faded = add(center, 260, -20);
    faded.opacity = 128;
    faded.color = color('#ff0000');
    picture(faded, '2d/game/common/crate', 0, 0);
    picture(faded, '2d/game/common/crate', 70, 10);
    // The same glow four times, each above the name of its blend mode.
    for (const [i, blend] of (['normal', 'add', 'multiply', 'screen'] as const).entries()) {
      const node = picture(center, '2d/ui/common/glow', -400 + i * 130, -190);
      node.setContentSize(120, 120);
      node.getComponent(Sprite)!.blend = blend;
      note(center, blend, -400 + i * 130, -270);
    }
    // Shows what becomes of a path that has no picture.
    picture(center, '2d/no/such/picture', 300, -190);
  },

  labels(center) {
    backdrop(center);
    const title = add(center, 0, 220);
    title.addComponent(Label, {
      text: '门飞起来啦！',
      fontSize: 52,
      outlineWidth: 5,
      outlineColor: color('#3d5a80'),
      shadowOffset: 4,
      shadowColor: color('#2b4a70'),
    });
    // Puts a label on a plate of its size, so that one sees how the text uses its space.
    const box = (x: number, y: number, props: Partial<Label>, width = 240, height = 90) => {
      const back = add(center, x, y);
      back.setContentSize(width, height);
      back.color = color('#3d5a80');
      back.addComponent(Sprite, { path: '2d/ui/common/singleColor', sizeMode: 'custom' });
      const node = add(center, x, y);
      node.setContentSize(width, height);
      node.addComponent(Label, { fontSize: 22, ...props });
      // The label may have changed the size of its node, so the plate takes on the size that came
      // out.
      back.setContentSize(node.width, node.height);
      return node;
    };
    // Mixes Chinese, Latin letters, digits and punctuation, which make breaking lines harder. The
    // three boxes below treat the same text in different ways.
    const text = '小蛋人走进门里，却发现门不见了！“咦？”他说：door 3.5 米高……';
    box(-360, 90, { text, overflow: 'wrap' });
    box(-100, 90, { text, overflow: 'shrink' });
    box(160, 90, { text, overflow: 'clamp' });
    box(400, 90, { text: '第 5 关\nHello 123', horizontalAlign: 'right' });
    box(-360, -90, {
      text: '左上',
      overflow: 'clamp',
      horizontalAlign: 'left',
      verticalAlign: 'top',
    });
    box(-100, -90, {
      text: '右下',
      overflow: 'clamp',
      horizontalAlign: 'right',
      verticalAlign: 'bottom',
    });
    box(160, -90, { text: '粗体字 Bold', bold: true, fontSize: 34 });
    const rich = add(center, 0, -220);
    // Colour, picture, size and bold in one text that is too long for a single line.
    rich.addComponent(RichText, {
      maxWidth: 700,
      fontSize: 30,
      lineHeight: 40,
      text: '得到 <color=#ffe08a>100</color> 个<img=2d/game/common/coin/>金币，<size=44><b>太棒了</b></size>！再走两步就能看见那扇<color=#ff6b6b>红色的门</color>了。',
    });
  },

  graphics(center) {
    backdrop(center);
    const draw = add(center, 0, 0).addComponent(Graphics, { lineWidth: 10 });
    Object.assign(draw, { lineJoin: 'round', lineCap: 'round' });
    draw.strokeColor = { ...color('#3d5a80'), a: 150 };
    draw.moveTo(-450, 100);
    // Strokes after each of the 39 pieces of a growing line. The colour is translucent, so pieces
    // painted more than once would stand out darker.
    for (let i = 1; i < 40; i++) {
      draw.lineTo(-450 + i * 10, 100 + Math.sin(i / 3) * 60);
      draw.stroke();
    }
    draw.fillColor = color('#ffd451');
    draw.strokeColor = color('#f7b733');
    draw.circle(60, 120, 60);
    draw.fill();
    draw.stroke();
    draw.rect(180, 60, 100, 60);
    draw.fill();
    // Translucent, and partly over the yellow rectangle, which must shine through.
    draw.fillColor = { ...color('#ff0000'), a: 100 };
    draw.roundRect(240, 90, 140, 90, 24);
    draw.fill();
    draw.lineWidth = 4;
    draw.moveTo(-400, -100);
    draw.quadraticCurveTo(-300, 50, -200, -100);
    // Goes on from (-200, -100), where the curve before it ended.
    draw.bezierCurveTo(-150, -250, 0, 0, 50, -150);
    draw.stroke();
    draw.moveTo(350, -200);
    draw.lineTo(430, -60);
    draw.lineTo(480, -200);
    // Draws the side back to (350, -200), which completes the triangle.
    draw.close();
    draw.fill();
  },

  masks(center) {
    backdrop(center);
    // Returns the mask, through which callers reach both its node and its drawing.
    const window = (x: number, y: number, props: Partial<Mask>) => {
      const node = add(center, x, y);
      node.setContentSize(150, 150);
      const mask = node.addComponent(Mask, props);
      const inside = picture(node, '2d/game/bg/meadow', 0, 0);
      inside.scale = 0.4;
      return mask;
    };
    window(-400, 150, {});
    window(-200, 150, { type: 'ellipse' });
    // An inverted mask shows the picture outside its window, so the whole is shrunk once more, to
    // 0.4 x 0.4 = 0.16 of the picture's size. The disabled mask below gets the same treatment.
    window(0, 150, { type: 'ellipse', inverted: true }).node.scale = 0.4;
    window(200, 150, { type: 'image', path: '2d/ui/common/star', alphaThreshold: 0.5 });
    window(400, 150, { enabled: false }).node.scale = 0.4;
    // The window is the thick line itself: 30 wide, with round ends and a round corner.
    const path = window(-250, -120, { type: 'graphics' }).graphics;
    Object.assign(path, { lineWidth: 30, lineCap: 'round', lineJoin: 'round' });
    path.moveTo(-150, -50);
    path.lineTo(0, 80);
    path.lineTo(150, -50);
    path.stroke();
    const scratched = window(200, -120, { type: 'graphics', inverted: true });
    // Circles of radius 20 just 5 apart merge into a wavy band. The mask is inverted, so the band
    // is scratched out of the picture.
    for (let i = 0; i < 60; i++) {
      scratched.graphics.circle(-150 + i * 5, Math.sin(i / 6) * 60, 20);
      scratched.graphics.fill();
    }
  },

  skeletons(center) {
    backdrop(center);
    const figure = (x: number, y: number, path: string, animation: string) => {
      const node = add(center, x, y);
      return node.addComponent(Skeleton, { path: `skeleton/${path}`, animation });
    };
    figure(-350, 50, 'quibbet', 'idle');
    const hatted = figure(-150, 50, 'quibbet', 'walk');
    // Hangs on the node that the figure hands out for 'maozi', not on the figure's own node.
    picture(hatted.getAttachedNode('maozi'), '2d/game/common/coin', 0, 0);
    const mirrored = figure(50, 50, 'quibbet', 'walk');
    // A negative scale mirrors the figure.
    mirrored.node.scaleX = -1;
    mirrored.node.color = color('#ff9090');
    figure(250, 50, 'men', 'idle');
    figure(-250, -220, 'quibbet', 'walk').node.scale = 2;
    // A hundred walking figures from x = 1500 on, far beyond the right edge at 512: they are
    // animated but never in view.
    const many = add(center, 1500, -220);
    for (let i = 0; i < 100; i++) {
      const node = add(many, i * 100, 0);
      node.addComponent(Skeleton, { path: 'skeleton/quibbet', animation: 'walk' });
    }
  },

  camera(center) {
    const level = add(center, 0, 0, 'level');
    picture(level, '2d/game/bg/meadow', 0, 0);
    picture(level, '2d/game/common/doorWood', 300, -60);
    picture(level, '2d/game/common/crate', -200, -100);
    const fixed = picture(level, '2d/ui/common/padJump', 420, -200);
    fixed.addComponent(ScreenFixed);
    // The camera stands 150 to the right and 40 up, so the level appears shifted left and down.
    // The button keeps its place through `ScreenFixed`, the caption because it is not in the
    // level.
    const camera = add(center, 0, 0, 'camera');
    camera.addComponent(Camera, { layer: level });
    camera.setPosition(150, 40);
    const hud = note(center, '相机右移 150，上移 40；按钮不动', 0, 240);
    hud.color = color('#2b2340');
  },

  snapshot(center) {
    // Borrows the labels as something to photograph.
    scenes.labels!(center);
    const photographer = add(center, 0, 0).addComponent(Camera);
    // A move by nothing serves as a wait of one second, in which the labels can appear.
    photographer.node.runAction(
      seq(
        moveBy(1, 0, 0),
        call(() => shatter(center, photographer)),
      ),
    );
  },

  clipping(center) {
    backdrop(center);
    const texture = new RenderTexture(400, 300);
    // Far outside the view, so these two are seen through the texture alone.
    const parts = add(center, -3000, 0);
    const panel = picture(parts, '2d/game/bg/meadow', 0, 0);
    panel.scale = 0.4;
    const hole = picture(parts, '2d/ui/common/star', 60, 60);
    hole.scale = 2;
    hole.getComponent(Sprite)!.setBlendFactors(0, 771);
    const print = add(center, 0, 0);
    print.addComponent(Sprite, { frame: texture.frame() });
    // The print stays empty for a second, then shows the drawing for 1.5 seconds, then loses its
    // texture while the sprite is still there.
    print.runAction(
      seq(
        delay(1),
        call(() => {
          // The panel has to come first, since the star works on what is already in the texture.
          texture.draw(panel);
          texture.draw(hole);
        }),
        delay(1.5),
        call(() => texture.destroy()),
      ),
    );
  },

  particles(center) {
    backdrop(center);
    const burst = add(center, -250, 0);
    burst.addComponent(ParticleSystem, { path: 'particle/kez_star_once_01' });
    // Starts the particles afresh after each second.
    burst.runAction(
      forever(
        seq(
          delay(1),
          call(() => burst.getComponent(ParticleSystem)!.restart()),
        ),
      ),
    );
    const trail = add(center, 100, 0);
    trail.addComponent(ParticleSystem, { path: 'particle/xingguanglizi' });
    // There and back in two seconds, ending where it began, so the loop does not drift.
    trail.runAction(forever(seq(moveBy(1, 250, 100), moveBy(1, -250, -100))));
  },

  spin(center) {
    backdrop(center);
    // 20 rows of 30 crates, from (-510, -280) to (476, 252), each turning once in two seconds.
    for (let i = 0; i < 600; i++) {
      const node = picture(
        center,
        '2d/game/common/crate',
        ((i % 30) - 15) * 34,
        (Math.floor(i / 30) - 10) * 28,
      );
      node.scale = 0.4;
      node.runAction(forever(rotateBy(2, 360)));
    }
  },
};

/** The screen, cut into 600 tiles that blow away. */
function shatter(center: Node, camera: Camera): void {
  const texture = new RenderTexture(1024, 576);
  camera.targetTexture = texture;
  // The picture must be taken before the children go: `destroyAllChildren` removes the subjects,
  // and this camera with them.
  camera.render();
  camera.targetTexture = null;
  center.destroyAllChildren();
  backdrop(center);
  // 20 columns and 30 rows make tiles of 51.2 x 19.2.
  const width = 1024 / 20;
  const height = 576 / 30;
  for (let column = 0; column < 20; column++) {
    for (let row = 0; row < 30; row++) {
      const x = column * width;
      const y = row * height;
      // The cuts count from the upper left corner and nodes from the middle with y upwards. The
      // first tile therefore lands at (-486.4, 278.4), and together the tiles first look like the
      // untouched screen.
      const tile = add(center, x - 512 + width / 2, 288 - y - height / 2);
      tile.addComponent(Sprite, { frame: texture.frame(new Rect(x, y, width, height)) });
      // Tiles fly away from the middle: column 0 goes 80 to the left, column 19 goes 72 to the
      // right, row 0 rises by 90.
      tile.runAction(moveBy(2, (column - 10) * 8, (row - 15) * -6));
      // Runs along with the move. The remainder gives neighbours different turns below 60 degrees:
      // column 3, row 4 has 73 % 60 = 13.
      tile.runAction(rotateBy(2, (column * 7 + row * 13) % 60));
    }
  }
}
