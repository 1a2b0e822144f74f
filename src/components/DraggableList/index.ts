export { DraggableList, type DraggableListProps, type DragPlace } from './DraggableList';
export { DragHandle, type DragHandleProps } from './DragHandle';
