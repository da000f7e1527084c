/*
 * The address's hash decides which scene stands on the page, and a change of it builds that scene
 * anew.
 */
import '@/plugins';
// Shows one drawing scene after another: /src/dev/engine/#labels shows the one of that name, a click the next.
import { app, Node, registerFiles, setDesignView } from '@/engine';
import { startBrowser } from '@/engine/startBrowser';
import { scenes } from './scenes';

registerFiles(import.meta.glob('/resources/{skeleton,particle}/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));

const names = Object.keys(scenes);

function show(name: string): void {
  const scene = new Node(name);
  app.runScene(scene);
  const center = scene.addChild(new Node('Canvas'));
  // The middle of the 1024 x 576 design area, from which the scenes count.
  center.setPosition(512, 288);
  scenes[name]?.(center);
  document.title = name;
}

const wanted = () => decodeURIComponent(location.hash.slice(1)) || names[0]!;

await startBrowser(document.getElementById('game')!);
setDesignView(1024, 576);
show(wanted());
window.addEventListener('hashchange', () => show(wanted()));
window.addEventListener('click', () => {
  // Setting the hash triggers `hashchange`, which shows the scene. An unknown name has index -1
  // and so leads to the first one.
  location.hash = names[(names.indexOf(wanted()) + 1) % names.length]!;
});
Object.assign(window, { app });
