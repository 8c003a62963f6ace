import { Icon } from '@/components/atoms/Icon';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { colors } from '@/theme/colors';

/** A building for a visit at the practice, a camera for a teleconsultation. */
export const WayIcon = ({ way }: { way: string }) =>
  way === DataModelConstants.TELECONSULTATION ? (
    <Icon name="videocam" size={20} color={colors.txtDarkGrey} />
  ) : (
    <Icon name="building" type="FontAwesome" size={17} color={colors.txtDarkGrey} />
  );
