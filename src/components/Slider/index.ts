export { type Range, RangeSlider, type RangeSliderProps } from './RangeSlider';
export { Slider, type SliderProps } from './Slider';
