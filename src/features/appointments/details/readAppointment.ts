import { asyncActions } from '@core/serial/asyncActions';
import type { AnyAction, AnyRecord, Id } from '@core/types';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { patActions } from '@/store/resourceActions';

const { ACTIVE, DELETED } = DataModelConstants;
const params = { aggregateWith: 'cardHcd', status: [ACTIVE, DELETED] };

/** An appointment as the platform has it now, also a cancelled one. The store isn't changed. */
export async function readAppointment(
  dispatch: (action: AnyAction) => unknown,
  id: Id | undefined,
): Promise<AnyRecord> {
  const record = await asyncActions<AnyRecord>(
    dispatch,
    patActions.appointmentsActions.getOne(id, { params }),
  );
  // A page of a public network is an answer too.
  if (!record?.id) throw Object.assign(new Error('No appointment'), { status: 200 });
  return record;
}
