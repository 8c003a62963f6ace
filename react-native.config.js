/** iOS alone shows teleconsultations as calls: Android's half would only add the right to make and read calls. */
module.exports = { dependencies: { 'react-native-callkeep': { platforms: { android: null } } } };
