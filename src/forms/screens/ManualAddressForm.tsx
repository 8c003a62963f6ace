import { useRoute, type RouteProp } from '@react-navigation/native';
import { useRef } from 'react';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { t } from '@/services/translation';
import { FormProManualAddress } from './FormProManualAddress';
import { ModalColorTemplate } from './ModalColorTemplate';

/** For an address that the search does not know. */
export function ManualAddressForm() {
  const { params } = useRoute<RouteProp<RouteParams, 'modal_address_manual_form'>>();
  const isSent = useRef(false);
  return (
    <ModalColorTemplate title={t('MANUAL_ADDRESS')}>
      <FormProManualAddress
        mainForm={params.form}
        handleSubmit={(address) => {
          // The second tap of a quick finger would close the form too.
          if (isSent.current) return;
          isSent.current = true;
          params.handleSelect(address);
          // The search screen below closes too.
          navigation.pop();
        }}
      />
    </ModalColorTemplate>
  );
}
