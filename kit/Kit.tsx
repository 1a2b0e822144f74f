import { type ComponentType, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { EFontWeight, ETextColors, EViewColors } from '@/components/theme';

// Every file of `sections` shows one family of components and is found by itself.
const modules = import.meta.glob<{ default: ComponentType }>('./sections/*.tsx', { eager: true });
const sections = Object.entries(modules).map(([path, { default: Section }]) => ({
  name: path.replace(/^.*\/|\.tsx$/g, ''),
  Section,
}));

const subscribe = (listener: () => void) => {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};

/** The list of sections; `#Buttons` in the address opens one. */
export function Kit() {
  const name = useSyncExternalStore(subscribe, () => decodeURIComponent(window.location.hash.slice(1)));
  const Section = sections.find((section) => section.name === name)?.Section;
  if (Section) {
    return (
      <ScrollView role="main" style={styles.page} contentContainerStyle={styles.section}>
        <a href="#all">← Все элементы</a>
        <Text role="heading" aria-level={1} style={styles.title}>
          {name}
        </Text>
        <Section />
      </ScrollView>
    );
  }
  return (
    <ScrollView role="main" style={styles.page} contentContainerStyle={styles.section}>
      <Text role="heading" aria-level={1} style={styles.title}>
        Набор элементов
      </Text>
      {sections.map((section) => (
        <a key={section.name} href={`#${section.name}`}>
          {section.name}
        </a>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.background },
  section: { padding: 16 },
  title: { marginBottom: 16, fontSize: 22, fontWeight: EFontWeight.bold, color: ETextColors.dark },
});
