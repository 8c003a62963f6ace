import { useEffect, useState } from 'react';
import { Switch } from '@/forms/inputs/Switch';
import { getData, setData } from '@/platform/storage/deviceData';
import { appRestart } from '@/services/appRestart';
import { SHOW_KEYS } from '@/services/translation';

/** For those who check the texts: the app starts again, and shows the keys in their place. */
function FormSharedDevSettings() {
  const [areShown, setShown] = useState(false);
  useEffect(() => void getData(SHOW_KEYS).then((stored) => setShown(stored === true)), []);

  const toggle = async () => {
    const next = (await getData(SHOW_KEYS)) !== true;
    await setData(SHOW_KEYS, next);
    setShown(next);
    appRestart();
  };
  return (
    <Switch
      testID="Dev/Switch/ShowTextKeys"
      label="Traductions (clés)"
      value={areShown}
      onValueChange={() => void toggle()}
    />
  );
}

export { FormSharedDevSettings as _FormSharedDevSettings };
