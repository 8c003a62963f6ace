import { useEffect, useState } from 'react';
import { permissionRequest, type PermissionDescriptor } from '@/services/permissions';

interface Queue {
  list: PermissionDescriptor[];
  position: number;
}

/** Asks for a screen's permissions one after the other, and again from the first one when the list changes. */
export function useSharedHookPermissions(list: PermissionDescriptor[]): void {
  const [queue, setQueue] = useState<Queue>({ list: [], position: 0 });
  const wanted = JSON.stringify(list);
  const asked = JSON.stringify(queue.list);

  useEffect(() => {
    if (wanted === asked) return undefined;
    const timer = setTimeout(() => setQueue({ list: JSON.parse(wanted), position: 0 }), 500);
    return () => clearTimeout(timer);
  }, [wanted, asked]);

  useEffect(() => {
    const descriptor = queue.list[queue.position];
    if (!descriptor) return;
    const handleNextPermissionRequestInQueue = () =>
      // One request moves the queue once, however late its last answer comes.
      setQueue((current) => (current === queue ? { ...queue, position: queue.position + 1 } : current));
    void permissionRequest(descriptor, { handleNextPermissionRequestInQueue });
  }, [queue]);
}
