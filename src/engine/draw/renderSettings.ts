/** Read once, when the renderer makes its context: whoever wants otherwise says so before. */
export const renderSettings = { antialias: false };
