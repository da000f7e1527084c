import { getHost } from '@/engine';
import { getViewClass, type ViewBase, type ViewContext } from '@/framework';

/** Makes a view by the name of its class, without a parent; null for an unknown name. */
export function createView(name: string, context: object = {}): ViewBase | null {
  const View = getViewClass(name);
  if (!View) {
    getHost().log('warn', 'mgrDirector.createView module not found!', name);
    return null;
  }
  (context as ViewContext).__viewName = name;
  const view = new View(context);
  view.name = name;
  view._takeBindings();
  return view;
}
