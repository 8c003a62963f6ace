import { messageError, withdrawMessage } from '@/services/messages';

const TEXTS = {
  move: "Nous ne savons pas encore si votre rendez-vous a été déplacé. Son heure s'affichera ici dès que nous aurons la réponse.",
  cancel:
    'Nous ne savons pas encore si votre rendez-vous a été annulé. Cette page vous le dira dès que nous aurons la réponse.',
};

/** Says that nobody can know yet what became of a change. */
export const tellUnknown = (change: keyof typeof TEXTS): void => messageError(TEXTS[change]);

/** Takes that away once it is known: the dialog would lie over the answer, and no longer be true. */
export const endUnknown = () => withdrawMessage(...Object.values(TEXTS));
