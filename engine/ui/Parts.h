#pragma once

namespace Engine {

class CanvasGroup;
class Canvas;
class Component;
class Control;
class Graphic;
class Grid;
class Rect;
class SceneObject;
class ScrollArea;
class Stack;
class StackItem;

/// The interface components of one object, found in one cheap pass, because layout and drawing ask for them every
/// frame.
struct Parts {
    Canvas* canvas = nullptr;
    Rect* rect = nullptr;
    Graphic* graphic = nullptr;  // the first
    CanvasGroup* group = nullptr;
    Stack* stack = nullptr;
    Grid* grid = nullptr;
    StackItem* item = nullptr;
    ScrollArea* scroll = nullptr;
    Control* control = nullptr;
    bool masks = false;
    bool listens = false;  // to the pointer

    explicit Parts(const SceneObject& object);
};

/// None when that component isn't a graphic, or is switched off.
Graphic* AsShownGraphic(Component& component);

}  // namespace Engine
