// Only the gallery uses this file.
import { Typography } from '@/components/atoms/Typography';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { FlatList } from '@/components/molecules/FlatList';
import { useAppDispatch } from '@/hooks/store';
import { filterAction, type FilterChoice } from '@/store/slices/global';

const filters: FilterChoice[] = [];

/** The place for a list of filters. It has none so far. */
export function FilterList() {
  const dispatch = useAppDispatch();
  return (
    <FlatList
      data={filters}
      renderItem={() => (
        <TouchableOpacity onPress={() => dispatch(filterAction('tlc', 'test'))}>
          <Typography>list filtre</Typography>
        </TouchableOpacity>
      )}
    />
  );
}
