// @ts-expect-error `react-native-web` ships no types.
import VirtualizedList from 'react-native-web/dist/vendor/react-native/VirtualizedList';

// Replaces the module in the browser: see metro.config.cjs. The wheel handler only serves inverted
// lists, and the app has none. It makes every wheel step wait for JavaScript, and in a nested list
// its set-up retries every 50 ms for ever, which keeps the list in memory after it has unmounted.
VirtualizedList.prototype.setupWebWheelHandler = () => {};

export default VirtualizedList;
