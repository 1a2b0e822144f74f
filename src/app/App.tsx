import { Text } from 'react-native';

export function App() {
  return <Text>1</Text>;
}
