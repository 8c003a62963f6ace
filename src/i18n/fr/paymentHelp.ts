/** How a video consultation is paid and reimbursed. */
export const paymentHelp = {
  conditions_tlc_subtitle: "Pris en charge par l'Assurance Maladie si la téléconsultation est faite avec :",
  conditions_tlc_text_1: 'votre médecin traitant, ou un médecin spécialiste vers lequel il vous a orienté ;',
  conditions_tlc_text_2:
    'un spécialiste que vous pouvez consulter directement, comme un gynécologue, un ophtalmologue ou un psychiatre ;',
  conditions_tlc_text_3:
    "un autre médecin, si vous n'avez pas de médecin traitant ou s'il n'est pas disponible assez rapidement ;",
  conditions_tlc_text_4: 'un autre médecin, si le patient a moins de 16 ans ;',
  conditions_tlc_text_5: "un autre médecin, en cas d'urgence ;",
  conditions_tlc_text_6:
    'un autre médecin, si le patient vit dans un établissement pour personnes âgées ou en situation de handicap.',
  conditions_tlc_title: 'Conditions de la téléconsultation',
  help_ask:
    "Votre pré-autorisation est conservée : elle sera réutilisée si vous faites une nouvelle téléconsultation d'un montant égal ou inférieur dans les 48 heures. Sinon, elle sera annulée au bout de 7 jours.",
  help_askTitle: "Que se passe-t-il si la téléconsultation n'a finalement pas lieu ?",
  help_first:
    'Au démarrage de la téléconsultation, une pré-autorisation de paiement est demandée à votre banque. Elle correspond au montant maximum que le praticien peut facturer.',
  help_hello: 'Bonjour',
  help_label: 'Une pré-autorisation bancaire sera effectuée lors de la téléconsultation. ',
  help_second:
    'À la fin de la téléconsultation, le praticien facture tout ou partie de ce montant et vous recevez un email. Par exemple, pour une pré-autorisation de 35€, il peut facturer 0€, 25€ ou 35€.',
  help_secondInfoBold: 'Si vous êtes en tiers payant intégral, le praticien facturera à 0€.',
  help_third: 'Deux possibilités selon votre banque :',
  help_thirdCase1: 'Cas 1',
  help_thirdCase2: 'Cas 2',
  help_thirdInfo1:
    ' : le montant de la pré-autorisation est seulement réservé. Votre compte est débité du montant facturé.',
  help_thirdInfo2:
    ' : le montant de la pré-autorisation est débité de votre compte. La différence avec le montant facturé vous est ensuite remboursée.',
  help_title: 'Comment fonctionne le paiement de la consultation vidéo ?',
  help_validate: "J'ai compris",
};
