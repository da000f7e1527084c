/** Where a packaged file lies, given its path below the resources. */
export function getNativeFullpathByFileName(path: string): string {
  return `resources/${path}`;
}
