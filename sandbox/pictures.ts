import { picture } from './data/pictures';
import { Answer, found, type Call, type Route, type Routes } from './route';

const pictures: Route = {
  bare: true,
  answer({ state, params: { id: name = '' } }: Call) {
    const [kind, key] = name.includes('_') ? name.split('_') : ['portrait', name];
    const practitioner = state.directory.practitioners.find((one) => one.id === key);
    const isKnown =
      kind === 'portrait' ? practitioner : state.directory.centers.some((center) => center.id === key);
    found(isKnown || undefined, `picture ${name}`);
    return new Answer(picture(`${kind}_${key}`, practitioner?.isWoman), {
      type: 'image/png',
      isLasting: true,
    });
  },
};

/** Portraits and places, as the cards and the suggestions ask for them. */
export const pictureRoutes: Routes = {
  'GET pat-public/files/:id': pictures,
  'GET avatars/:id': pictures,
};
