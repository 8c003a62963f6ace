import { useEffect, useState, type ComponentType } from 'react';
import type * as laterParts from './laterParts';

export type LaterParts = typeof laterParts;

/** In milliseconds; the first screen is drawn by then. */
const START_DELAY = 100;
const RETRY_DELAY = 2000;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** However long it takes: the network may go as soon as the first screen stands. */
async function fetchParts(): Promise<LaterParts> {
  try {
    return await import('./laterParts');
  } catch (error) {
    // Anything but a file that didn't come is a fault of ours, and shall be reported as one.
    if ((error as Error).name !== 'AsyncRequireError') throw error;
    await wait(RETRY_DELAY);
    return fetchParts();
  }
}

let parts: LaterParts | undefined;
let loading: Promise<LaterParts> | undefined;

async function load(): Promise<LaterParts> {
  await wait(START_DELAY);
  parts = await fetchParts();
  return parts;
}

/** One of the parts that come after the first screen; `Waiting` stands in for it until then. */
export function later<Props extends object>(
  name: keyof LaterParts,
  Waiting: ComponentType<Props> = () => null,
): ComponentType<Props> {
  const loaded = () => parts?.[name] as ComponentType<Props> | undefined;
  return function LaterPart(props: Props) {
    const [Part, setPart] = useState(loaded);
    useEffect(() => {
      if (Part) return;
      loading ??= load();
      void loading.then(() => setPart(loaded));
    }, [Part]);
    if (!parts || !Part) return <Waiting {...props} />;
    return (
      <parts.Queries>
        <Part {...props} />
      </parts.Queries>
    );
  };
}
