interface Filter {
  filterCategoryBits: number;
  filterMaskBits: number;
}

/** Which node groups meet each other. Groups that no list names meet everything. */
export class Groups {
  private _lists: Record<string, readonly string[]> = {};
  private _bits = new Map<string, number>();
  private _filters = new Map<string, Filter>();

  /** For each group the groups it meets; one side of a pair is enough. */
  set(lists: Record<string, readonly string[]>): void {
    this._lists = lists;
    this._bits = new Map(Object.keys(lists).map((group, i) => [group, 1 << (i + 1)]));
    this._filters.clear();
  }

  filterOf(group: string): Filter {
    let filter = this._filters.get(group);
    if (!filter) {
      filter = this._makeFilter(group);
      this._filters.set(group, filter);
    }
    return filter;
  }

  private _makeFilter(group: string): Filter {
    const own = this._bits.get(group);
    // The lowest bit stands for every group without a list.
    if (!own) return { filterCategoryBits: 1, filterMaskBits: -1 };
    let mask = 1;
    for (const [other, bit] of this._bits) if (this._meet(group, other)) mask |= bit;
    return { filterCategoryBits: own, filterMaskBits: mask };
  }

  private _meet(a: string, b: string): boolean {
    return this._lists[a].includes(b) || this._lists[b].includes(a);
  }
}
