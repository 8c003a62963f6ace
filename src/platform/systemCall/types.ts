/** The phone's own list of calls, which shows a teleconsultation as one of them. */
export interface SystemCall {
  start(uuid: string, handle: string): void;
  markActive(uuid: string): void;
  end(uuid: string): void;
  /** Follows what the phone's user does with a call, until the returned function is called. */
  listen(events: { onAnswer: () => void; onEnd: () => void }): () => void;
}
