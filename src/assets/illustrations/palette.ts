/** The few colours that every drawing is made of, so that they look like one hand's work. */
export const ink = {
  paper: '#FFFFFF',
  mist: '#E0F4F3',
  haze: '#BFE6E4',
  teal: '#64C9C3',
  deep: '#3A9AA6',
  night: '#3F5B66',
  pink: '#F68092',
  blush: '#FFE0E5',
  skin: '#FBD3BE',
  umber: '#B97F62',
} as const;
