/** The page again, at a fresh address: after an update a cache may keep the old one. */
export function beginAnew(): void {
  const others = location.search.replace(/^\?|&?again=\d+/g, '');
  location.search = `${others && `${others}&`}again=${Date.now()}`;
}
