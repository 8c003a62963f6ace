/** From so many hours before the start on, patients can neither move nor cancel an appointment: the platform refuses it. */
export const CHANGE_NOTICE_HOURS = 4;
