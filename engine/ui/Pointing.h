#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "engine/core/Ref.h"

namespace Engine {

class SceneObject;
struct Pointer;

struct PointerEvent {
    int pointer = 0;
    int button = 0;
    Vec2 position{0};  // pixels from the top left
    Vec2 delta{0};
    float scroll = 0;
    bool isDoubleClick = false;  // this press is the second half of a double click
    Ref<SceneObject> pressed;    // what the press began on
    Ref<SceneObject> over;       // what lies under the pointer now
    bool used = false;           // set by a listener: nothing behind it gets this event
    bool passedOn = false;       // set by a listener that leaves this event to an ancestor
};

/// For components of interface objects, and of colliders in the world, that want the pointer. An event goes to the
/// front object under the pointer, or to its nearest ancestor that listens to that kind of event. Up goes to what was
/// pressed, wherever that ends; a click is a press and a release on one object. Once an ancestor takes the drag, such
/// as a list that is scrolled by dragging its rows, what was pressed is let go without a click. All events come before
/// OnFrame.
class IPointerListener {
public:
    virtual ~IPointerListener() = default;
    virtual void OnPointerEnter(PointerEvent& event) { event.passedOn = true; }
    virtual void OnPointerExit(PointerEvent& event) { event.passedOn = true; }
    virtual void OnPointerDown(PointerEvent& event) { event.passedOn = true; }
    virtual void OnPointerUp(PointerEvent& event) { event.passedOn = true; }
    virtual void OnPointerClick(PointerEvent& event) { event.passedOn = true; }
    virtual void OnDrag(PointerEvent& event) { event.passedOn = true; }
    virtual void OnDragEnd(PointerEvent& event) { event.passedOn = true; }
    virtual void OnScroll(PointerEvent& event) { event.passedOn = true; }
};

class Pointing {
public:
    /// A finger touches the world at this pixel, right beside a control. The control gets the tap, unless a listener
    /// sets the second value because a tap there does something by itself.
    static inline StaticEvent<Vec2, bool&> OnNearMiss;
    /// Everything at that pixel, front first.
    static std::vector<SceneObject*> ObjectsAt(Vec2 screenPoint);
    /// The front object under that pointer; none for a finger that is lifted, or a mouse that looks around.
    static SceneObject* Over(int pointer = 0);
    /// Whether it points at the world: neither at something on the screen nor, for a finger, right beside a control.
    static bool IsAtWorld(const Pointer& pointer);
    /// Whether a control was clicked so recently that another click would make it a double click.
    static bool IsRightAfterClick();
    /// Presses and releases in the middle of that object, as a finger would: false when it is hidden, covered or off
    /// the screen. Play tests use it.
    static bool Click(SceneObject& object);
    /// The two halves of that, for keys that stand for a control: the pointer is any number below 0.
    static bool Press(SceneObject& object, int pointer);
    static void Release(int pointer);
    static void Start();
};

}  // namespace Engine
