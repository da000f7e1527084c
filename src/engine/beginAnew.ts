/** The page again, at a fresh address: after an update a cache may keep the old one. */
export function beginAnew(): void {
  location.search = `${location.search.replace(/[?&]again=\d+/, '')}&again=${Date.now()}`;
}
