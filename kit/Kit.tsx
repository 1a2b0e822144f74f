/*
 * Turns the files of `sections` into a small site steered by the hash of the address. The modules
 * are loaded at once and become a list of names and components; the hash picks one of them, and
 * without a match the list of links is drawn. A link changes nothing but the hash, and the event
 * of that change makes `Kit` read it again.
 */
import { type ComponentType, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { EFontWeight, ETextColors, EViewColors } from '@/components/theme';

interface SectionModule {
  default: ComponentType;
  /** The section is a page itself, and its title is the section's name. */
  isPage?: boolean;
}

// Every file of `sections` shows one family of components and is found by itself.
const modules = import.meta.glob<SectionModule>('./sections/*.tsx', { eager: true });
/**
 * The pattern cuts all up to the last slash and the ending: `./sections/Buttons.tsx` becomes
 * `Buttons`. That name is the link, the heading and the key, so renaming a file changes its
 * address.
 */
const sections = Object.entries(modules).map(([path, { default: Section, isPage }]) => ({
  name: path.replace(/^.*\/|\.tsx$/g, ''),
  Section,
  isPage,
}));

/**
 * It stands outside the component to stay the same function between renders; a new one would make
 * React subscribe anew each time.
 */
const subscribe = (listener: () => void) => {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};

/** The list of sections; `#Buttons` in the address opens one. */
export function Kit() {
  // The browser may percent-encode the hash, so it is decoded before it is compared with names.
  const name = useSyncExternalStore(subscribe, () => decodeURIComponent(window.location.hash.slice(1)));
  // An empty or unknown hash leaves both undefined and falls through to the list. `#all` works
  // just so, as long as no section has that name.
  const { Section, isPage } = sections.find((section) => section.name === name) ?? {};
  if (Section && isPage) return <Section />;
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
