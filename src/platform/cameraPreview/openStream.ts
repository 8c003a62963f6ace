/** Opens a browser's camera or microphone. Gives what closes it, also while it still opens. */
export function openStream(
  wanted: MediaStreamConstraints,
  give: (stream: MediaStream) => void,
  fail?: () => void,
): () => void {
  let isWanted = true;
  let stop = () => {};
  const open = async () => {
    const stream = await navigator.mediaDevices.getUserMedia(wanted);
    stop = () => stream.getTracks().forEach((track) => track.stop());
    if (isWanted) give(stream);
    else stop();
  };
  open().catch(() => {
    if (isWanted) fail?.();
  });
  return () => {
    isWanted = false;
    stop();
  };
}
