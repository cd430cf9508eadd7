export interface NavigationBarProps {
  /** The colour of its buttons: the bar itself is transparent. */
  style: 'light' | 'dark';
}
