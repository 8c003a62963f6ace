import { accountRoutes } from './accounts';
import { addressRoutes } from './addresses';
import { appointmentRoutes } from './appointments';
import { authRoutes } from './auth';
import { availabilityRoutes } from './availabilities';
import { careTeamRoutes } from './careTeam';
import { directoryRoutes } from './directory';
import { documentRoutes } from './documents';
import { drugRoutes } from './drugs';
import { paymentRoutes } from './payments';
import { pictureRoutes } from './pictures';
import type { Route, Routes } from './route';
import { searchRoutes } from './search';
import { serviceRoutes } from './service';
import { tileRoutes } from './tiles';
import { videoSessionRoutes } from './videoSessions';

const routes: Routes = {
  ...serviceRoutes,
  ...authRoutes,
  ...accountRoutes,
  ...paymentRoutes,
  ...directoryRoutes,
  ...availabilityRoutes,
  ...careTeamRoutes,
  ...appointmentRoutes,
  ...videoSessionRoutes,
  ...documentRoutes,
  ...pictureRoutes,
  ...searchRoutes,
  ...addressRoutes,
  ...drugRoutes,
  ...tileRoutes,
};

export interface MatchedRoute {
  route: Route;
  params: Record<string, string>;
}

const table = Object.entries(routes)
  .map(([name, route]) => ({ route, pattern: new RegExp(`^${name.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`) }))
  // A fixed path ("hcd/cards") goes before one with a variable part.
  .toSorted((a, b) => a.pattern.source.split('(?<').length - b.pattern.source.split('(?<').length);

export function findRoute(method: string, path: string): MatchedRoute | undefined {
  for (const { route, pattern } of table) {
    const match = pattern.exec(`${method} ${path}`);
    if (match) return { route, params: { ...match.groups } };
  }
  return undefined;
}
