const RETRY_DELAY = 2000;

/**
 * Runs an `import()` of what a browser fetches as a file of its own, however long that takes: the network may go as soon
 * as the first screen stands.
 */
export async function importLater<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    // Anything but a file that didn't come is a fault of ours, and shall be reported as one.
    if ((error as Error).name !== 'AsyncRequireError') throw error;
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return importLater(load);
  }
}
