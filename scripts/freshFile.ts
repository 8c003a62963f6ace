import { vi } from 'vitest';

// Test files share workers, as loading the libraries anew for each takes longer than all tests. So what one file
// could leave to the next goes first: modules with a state, stand-ins, and what was drawn or stored.
vi.useRealTimers();
vi.unstubAllGlobals();
vi.unstubAllEnvs();
vi.resetModules();
if (typeof document !== 'undefined') {
  document.head.replaceChildren();
  document.body.replaceChildren();
  localStorage.clear();
  sessionStorage.clear();
  history.replaceState(null, '', '/');
}
