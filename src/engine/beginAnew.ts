/** The page again, at a fresh address: after an update a cache may keep the old one. */
export function beginAnew(): void {
  const page = new URL(location.href);
  page.search = `${page.search.replace(/&again=\d+/, '')}&again=${Date.now()}`;
  location.replace(page.href);
}
