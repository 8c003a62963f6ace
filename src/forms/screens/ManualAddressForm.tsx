import { useRoute, type RouteProp } from '@react-navigation/native';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import type { FormObject } from '../types';
import { FormProManualAddress, type ManualAddress } from './FormProManualAddress';
import { ModalColorTemplate } from './ModalColorTemplate';

interface ManualAddressParams {
  form: FormObject;
  /** Fills the field that asked, and closes this screen. */
  handleSelect: (address: ManualAddress) => void;
}

/** For an address that the search does not know. */
export function ManualAddressForm() {
  const { params } = useRoute<RouteProp<{ address: ManualAddressParams }>>();
  return (
    <ModalColorTemplate title={t('MANUAL_ADDRESS')}>
      <FormProManualAddress
        mainForm={params.form}
        handleSubmit={(address) => {
          params.handleSelect(address);
          // The search screen below closes too.
          navigation.pop();
        }}
      />
    </ModalColorTemplate>
  );
}
