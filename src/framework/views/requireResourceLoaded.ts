interface LoadingView {
  waitResourceLoaded(callback: () => void): void;
}

/**
 * Lets a view's operation be called before its prefab is there: it runs then, once for every call and in order.
 *
 *     @ViewBase.requireResourceLoaded
 *     fillData(data: ShopItem) { … }
 */
export function requireResourceLoaded<View extends LoadingView, Args extends unknown[]>(
  operation: (this: View, ...args: Args) => void,
  _context: ClassMethodDecoratorContext<View>,
) {
  return function (this: View, ...args: Args): void {
    this.waitResourceLoaded(() => operation.apply(this, args));
  };
}
