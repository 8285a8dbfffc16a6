#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

namespace Engine {

class SceneObject;

struct PointerEvent {
    int pointer = 0;
    int button = 0;
    Vec2 position{0};  // pixels from the top left
    Vec2 delta{0};
    float scroll = 0;
    Ref<SceneObject> pressed;  // what the press began on
    Ref<SceneObject> over;     // what lies under the pointer now
    bool used = false;         // set by a listener: nobody behind it hears of this event
};

/// For components of interface objects, and of colliders in the world, that want the pointer. An event goes to the front
/// object under the pointer, or to its nearest ancestor that listens. Up goes to what was pressed, wherever that ends;
/// a click is a press and a release on one object. All of it comes before the frame step.
class IPointerListener {
public:
    virtual ~IPointerListener() = default;
    virtual void OnPointerEnter(PointerEvent&) {}
    virtual void OnPointerExit(PointerEvent&) {}
    virtual void OnPointerDown(PointerEvent&) {}
    virtual void OnPointerUp(PointerEvent&) {}
    virtual void OnPointerClick(PointerEvent&) {}
    virtual void OnDrag(PointerEvent&) {}
    virtual void OnDragEnd(PointerEvent&) {}
    virtual void OnScroll(PointerEvent&) {}
};

class Pointing {
public:
    /// Everything at that pixel, front first.
    static std::vector<SceneObject*> ObjectsAt(Vec2 screenPoint);
    /// Whether the interface has that pointer, so that the world shouldn't react.
    static bool IsOverInterface(int pointer = 0);
    /// Presses and releases in the middle of that object, as a finger would: false when it is hidden, covered or off the
    /// screen. Play tests play with it.
    static bool Click(SceneObject& object);
    static void Start();
};

}  // namespace Engine
