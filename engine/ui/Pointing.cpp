#include "engine/ui/Pointing.h"

#include <algorithm>
#include <map>
#include <memory>
#include <utility>

#include "engine/app/Display.h"
#include "engine/app/Window.h"
#include "engine/core/Guard.h"
#include "engine/core/Static.h"
#include "engine/input/Input.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Loop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/OnScreenKeyboard.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

/// What one finger, or the mouse, points at and holds.
struct Touch {
    Ref<SceneObject> over;
    Ref<SceneObject> hovered;    // what was told that the pointer entered
    Ref<SceneObject> pressed;    // the front object there
    Ref<SceneObject> pressedBy;  // what took the press
    Ref<SceneObject> draggedBy;
    Ref<SceneObject> missed;  // the control right beside it, if it went down on nothing that takes presses
    Vec2 start{0};
    float since = 0;  // when it went down
    Vec2 last{0};     // in the last frame; the window may have moved it since
    bool down = false;
    bool isDoubleClick = false;  // half of a double click
    bool far = false;            // no longer a tap
    bool released = false;       // an ancestor took the drag
};

/// Shared with the code that handles a touch: a listener may end the very touch that it is told of.
using TouchMap = std::map<int, std::shared_ptr<Touch>>;

TouchMap& Touches() {
    static auto* touches = [] {
        auto* made = new TouchMap;
        Statics::OnReset([made] { made->clear(); });
        return made;
    }();
    return *touches;
}

std::shared_ptr<Touch> TouchOf(int pointer) {
    auto& touch = Touches()[pointer];
    if (!touch) touch = std::make_shared<Touch>();
    return touch;
}

/// The button that was last clicked, where, and when.
struct Tap {
    Ref<Control> control;
    Vec2 position{0};
    float time = -1;
};
Static<Tap> lastTap;

using Method = void (IPointerListener::*)(PointerEvent&);

/// Whether one of the object's listeners took it.
bool Tell(SceneObject& object, Method method, PointerEvent& event) {
    bool taken = false;
    for (std::size_t i = 0; i < object.Components().size() && !event.used; ++i) {
        auto& component = *object.Components()[i];
        auto* listener = dynamic_cast<IPointerListener*>(&component);
        if (!listener || !component.IsActiveAndEnabled()) continue;
        event.passedOn = false;
        Guarded(&component, "pointer", [&] { (listener->*method)(event); });
        taken |= !event.passedOn;
    }
    return taken;
}

SceneObject* TellUpwards(SceneObject* object, Method method, PointerEvent& event) {
    while (object && !Tell(*object, method, event)) object = object->Parent();
    return object;
}

SceneObject* ListenerOf(const SceneObject* object) {
    for (; object; object = object->Parent()) {
        if (Parts(*object).listens) return const_cast<SceneObject*>(object);
    }
    return nullptr;
}

/// Ignores the player, who may stand in front of the camera.
SceneObject* InWorld(Vec2 point) {
    if (!Camera::Main()) return nullptr;
    const Ray ray = Camera::ScreenRay(point);
    constexpr LayerMask Others = RaycastLayers & ~MaskOf(Layers::Player);
    const auto hit = Physics::Raycast(ray.origin, ray.direction, Physics::Endless, Others);
    return hit && hit->object->GetInParents<IPointerListener>() ? hit->object : nullptr;
}

SceneObject* FrontAt(Vec2 point) {
    const auto objects = Pointing::ObjectsAt(point);
    return objects.empty() ? InWorld(point) : objects.front();
}

PointerEvent EventOf(const Touch& touch, const Pointer& pointer) {
    PointerEvent event;
    event.pointer = pointer.id;
    event.button = pointer.button;
    event.position = pointer.position;
    event.delta = pointer.delta;
    event.pressed = touch.pressed;
    event.over = touch.over;
    return event;
}

void Hover(Touch& touch, const Pointer& pointer, SceneObject* front) {
    const bool sameListener = ListenerOf(touch.over.Get()) == ListenerOf(front);
    touch.over = front;
    if (sameListener) return;
    auto event = EventOf(touch, pointer);
    if (auto* left = touch.hovered.Get()) Tell(*left, &IPointerListener::OnPointerExit, event);
    event = EventOf(touch, pointer);
    touch.hovered = TellUpwards(front, &IPointerListener::OnPointerEnter, event);
}

bool IsSecondClick(const Pointer& pointer) {
    constexpr float Near = 12;
    return pointer.id >= 0 && Pointing::IsRightAfterClick() &&
           glm::distance(pointer.position, lastTap->position) < Near * Canvas::Scale();
}

/// Whether the second half of a double click is still meant for the last button: it would press one that has only just
/// appeared there, or repeat something that was meant once.
bool IsMeantForTheLast(const Touch& touch) {
    const auto* object = ListenerOf(touch.over.Get());
    const auto* control = object ? object->Get<Control>() : nullptr;
    return control && (lastTap->control.Get() != control || object->Get<IgnoresDoubleClicks>());
}

/// Returns what took the press.
const SceneObject* Press(Touch& touch, const Pointer& pointer) {
    touch.pressed = touch.isDoubleClick && IsMeantForTheLast(touch) ? nullptr : touch.over;
    touch.draggedBy = nullptr;
    touch.start = pointer.position;
    touch.down = true;
    touch.far = touch.released = false;
    // A text field that loses the focus by this press ends its typing before anything else hears of the press.
    if (auto* focused = Control::Focused()) {
        const auto* pressed = touch.pressed.Get();
        const bool isTyped = pressed && pressed->GetInParents<OnScreenKeyboard>();
        if (!isTyped && (!pressed || (pressed != &focused->Owner() && !pressed->IsBelow(focused->Owner()))))
            Control::ClearFocus();
    }
    auto event = EventOf(touch, pointer);
    event.isDoubleClick = touch.isDoubleClick;
    auto* taker = TellUpwards(touch.pressed.Get(), &IPointerListener::OnPointerDown, event);
    touch.pressedBy = taker;
    return taker;
}

void LetGo(Touch& touch, const Pointer& pointer) {
    if (std::exchange(touch.released, true)) return;
    auto event = EventOf(touch, pointer);
    TellUpwards(touch.pressed.Get(), &IPointerListener::OnPointerUp, event);
}

/// Whether it is further than a finger wobbles.
bool IsFar(Vec2 way) {
    constexpr float TapRadius = 12;  // units
    return glm::length(way) > TapRadius * Canvas::Scale();
}

void Drag(Touch& touch, const Pointer& pointer) {
    touch.far |= IsFar(pointer.position - touch.start);
    auto event = EventOf(touch, pointer);
    if (auto* taker = touch.draggedBy.Get()) {
        Tell(*taker, &IPointerListener::OnDrag, event);
        return;
    }
    const auto* pressedBy = touch.pressedBy.Get();
    for (auto* object = touch.pressed.Get(); object; object = object->Parent()) {
        const bool takesOver = pressedBy && pressedBy->IsBelow(*object);
        if (takesOver && !touch.far) return;
        if (!Tell(*object, &IPointerListener::OnDrag, event)) continue;
        touch.draggedBy = object;
        if (takesOver) LetGo(touch, pointer);
        return;
    }
}

/// Returns whether anything took a click.
bool Release(Touch& touch, const Pointer& pointer) {
    const bool onOneObject = ListenerOf(touch.pressed.Get()) == ListenerOf(touch.over.Get());
    const bool clicks = !touch.released && touch.pressed && onOneObject;
    touch.down = false;
    LetGo(touch, pointer);
    auto event = EventOf(touch, pointer);
    if (auto* taker = touch.draggedBy.Get()) Tell(*taker, &IPointerListener::OnDragEnd, event);
    event = EventOf(touch, pointer);
    const auto* clicked = clicks ? ListenerOf(touch.pressed.Get()) : nullptr;
    if (auto* control = clicked ? clicked->Get<Control>() : nullptr; control && pointer.id >= 0)
        lastTap = Tap{control, pointer.position, Time::UnscaledNow()};
    const bool heard = clicks && TellUpwards(touch.pressed.Get(), &IPointerListener::OnPointerClick, event);
    touch.pressed = touch.pressedBy = touch.draggedBy = nullptr;
    return heard;
}

bool IsSeen(const Element& element) {
    const auto isShown = [](const Graphic* graphic) { return graphic->Enabled(); };
    return element.alpha > 0 && std::ranges::any_of(element.object.GetAllInChildren<Graphic>(), isShown);
}

/// How far beside a control a finger may go down and still press it: a fingertip is wide.
float Fingertip() { return 3 * Display::PixelsPerMillimetre(); }

/// Whether nothing on the screen lies over the world there.
bool ShowsWorld(Vec2 point) {
    const auto there = Pointing::ObjectsAt(point);
    return there.empty() || there.front()->Get<LookArea>();
}

/// The nearest control that a finger at this point could have been meant for.
SceneObject* ControlBeside(Vec2 point) {
    struct Neighbour {
        SceneObject* control;
        Vec2 edge;
        float away;
    };
    const float reach = Fingertip();
    std::vector<Neighbour> near;
    for (const auto space : {Canvas::Space::Screen, Canvas::Space::World}) {
        for (auto* canvas : Canvas::Shown(space)) {
            const auto place = canvas->FromScreen(point);
            if (!place) continue;
            Layout::Visit(*canvas, [&](const Element& element) {
                if (!element.parts.control || !element.toCanvas.HasInverse()) return true;
                const auto& [min, max] = element.area;
                const Vec2 inside = glm::clamp(element.toCanvas.Inverse().Point(*place), min + 1.0f, max - 1.0f);
                const Vec2 seen = glm::clamp(element.toCanvas.Point(inside), element.clip.min, element.clip.max);
                const Vec2 edge = canvas->ToScreen(seen);
                const float away = glm::distance(edge, point);
                if (away < reach && IsSeen(element)) near.push_back({&element.object, edge, away});
                return true;
            });
        }
    }
    std::ranges::sort(near, {}, &Neighbour::away);
    const auto isMet = [](const Neighbour& one) { return ListenerOf(FrontAt(one.edge)) == one.control; };
    const auto nearest = std::ranges::find_if(near, isMet);
    if (nearest == near.end()) return nullptr;
    bool isForTheWorld = false;
    if (ShowsWorld(point)) Pointing::OnNearMiss(point, isForTheWorld);
    return isForTheWorld ? nullptr : nearest->control;
}

void Begin(Touch& touch, const Pointer& pointer) {
    touch.isDoubleClick = IsSecondClick(pointer);
    touch.since = Time::UnscaledNow();
    const auto* front = touch.over.Get();
    const auto* taker = Press(touch, pointer);
    const bool meetsNothing = touch.pressed == front && (!taker || taker->Get<LookArea>());
    const bool isTap = pointer.id > 0 && !IsFar(pointer.delta);  // a slow frame may contain a whole swipe
    touch.missed = isTap && meetsNothing ? ControlBeside(pointer.position) : nullptr;
}

/// A player who keeps tapping where the last button was doesn't mean its neighbour.
bool TapsOn(const Pointer& pointer) {
    const Tap& last = lastTap;
    const bool isGone = !last.control || !last.control->IsActiveAndEnabled();
    return last.time >= 0 && isGone && glm::distance(pointer.position, last.position) < Fingertip();
}

/// A tap that met nothing is for the control beside it.
void End(Touch& touch, const Pointer& pointer) {
    constexpr float Quick = 0.5f;  // seconds
    if (Release(touch, pointer) || touch.far || Time::UnscaledNow() > touch.since + Quick) return;
    auto* missed = touch.missed.Get();
    if (!missed || ControlBeside(pointer.position) != missed || TapsOn(pointer)) return;
    touch.over = missed;
    Press(touch, pointer);
    Release(touch, pointer);
}

void Handle(const Pointer& pointer) {
    const auto held = TouchOf(pointer.id);
    auto& touch = *held;
    // The interface also moves below a mouse that rests, but a few checks a second are enough then.
    const bool isStill = std::exchange(touch.last, pointer.position) == pointer.position;
    const bool rests = pointer.id == 0 && !pointer.down && !pointer.wentUp && isStill;
    if (!rests || Time::FrameCount() % 8 == 0) {
        // The mouse points at nothing while it turns the view, while fingers are used, and before it has first moved.
        const bool isAway = Input::IsMouseCaptured() || Input::UsesTouch() || pointer.position == Vec2(0);
        const bool absent = pointer.id == 0 && isAway;
        Hover(touch, pointer, absent ? nullptr : FrontAt(pointer.position));
    }
    const bool pressedAgain = pointer.down && pointer.wentUp;
    if (pressedAgain && touch.down) End(touch, pointer);
    if (pointer.wentDown) {
        Begin(touch, pointer);
    } else if (touch.down && pointer.delta != Vec2(0)) {
        Drag(touch, pointer);
    }
    if (!pointer.down && touch.down) End(touch, pointer);
    if (pointer.id == 0 || pointer.down) return;
    Hover(touch, pointer, nullptr);  // a finger that was lifted is nowhere
    Touches().erase(pointer.id);
}

void Scroll() {
    if (Input::Scroll() == 0) return;
    const auto& mouse = Input::Pointers()[0];
    const auto touch = TouchOf(0);
    auto event = EventOf(*touch, mouse);
    event.scroll = Input::Scroll();
    TellUpwards(touch->over.Get(), &IPointerListener::OnScroll, event);
}

/// With a key press in between, for instance to leave a page, two clicks are no double click.
void ForgetTapAtKey() {
    const auto key = Input::FirstWentDown();
    if (key != KeyCode::None && key < KeyCode::Mouse0) lastTap = Tap{};
}

void Dispatch() {
    ForgetTapAtKey();
    // A copy: a listener may feed the next pointer.
    const auto pointers = Input::Pointers();
    for (const auto& pointer : pointers) Handle(pointer);
    Scroll();
}

bool CanBeHit(const Element& element) {
    if (!element.blocksPointer || !(element.parts.rect || element.parts.canvas)) return false;
    if (element.parts.listens) return true;
    return std::ranges::any_of(element.object.Components(), [](const auto& component) {
        const auto* graphic = AsShownGraphic(*component);
        return graphic && graphic->takesPointer;
    });
}

void AddHits(Canvas& canvas, Vec2 screenPoint, std::vector<SceneObject*>& hits) {
    const auto point = canvas.FromScreen(screenPoint);
    if (!point) return;
    const auto first = hits.size();
    Layout::Visit(canvas, [&](const Element& element) {
        if (!CanBeHit(element) || !element.clip.Contains(*point) || !element.toCanvas.HasInverse()) return true;
        if (!element.area.Contains(element.toCanvas.Inverse().Point(*point))) return true;
        hits.push_back(&element.object);
        return true;
    });
    // A board in the world whose front object there takes no pointer is no obstacle, whatever else it has behind that.
    if (canvas.space == Canvas::Space::World && hits.size() > first && !ListenerOf(hits.back())) hits.resize(first);
    std::reverse(hits.begin() + static_cast<std::ptrdiff_t>(first), hits.end());
}

}  // namespace

std::vector<SceneObject*> Pointing::ObjectsAt(Vec2 screenPoint) {
    std::vector<SceneObject*> hits;
    for (const auto space : {Canvas::Space::Screen, Canvas::Space::World}) {
        auto canvases = Canvas::Shown(space);
        std::ranges::reverse(canvases);
        for (auto* canvas : canvases) AddHits(*canvas, screenPoint, hits);
    }
    return hits;
}

SceneObject* Pointing::Over(int pointer) {
    const auto found = Touches().find(pointer);
    return found == Touches().end() ? nullptr : found->second->over.Get();
}

bool Pointing::IsAtWorld(const Pointer& pointer) {
    return ShowsWorld(pointer.position) && (pointer.id == 0 || !ControlBeside(pointer.position));
}

bool Pointing::IsRightAfterClick() {
    constexpr float DoubleClick = 0.3f;
    return lastTap->time >= 0 && Time::UnscaledNow() - lastTap->time < DoubleClick;
}

bool Pointing::Press(SceneObject& object, int pointer) {
    const auto* rect = object.Get<Rect>();
    if (!object.IsActive() || !rect) return false;
    const Vec2 middle = rect->ScreenPosition();
    if (!Area{Vec2(0), Window::Pixels()}.Contains(middle)) return false;
    const auto* front = FrontAt(middle);
    const auto* reached = ListenerOf(front);
    if (!front || (front != &object && !front->IsBelow(object) && (!reached || reached != ListenerOf(&object)))) {
        return false;
    }
    Handle({pointer, middle, Vec2(0), true, true, false, 0});
    return true;
}

void Pointing::Release(int pointer) {
    const auto touch = Touches().find(pointer);
    if (touch == Touches().end()) return;
    // What was pressed may have moved: the very first key press makes captions for the keys appear.
    const auto* pressed = touch->second->pressed.Get();
    const auto* rect = pressed ? pressed->Get<Rect>() : nullptr;
    Handle({pointer, rect ? rect->ScreenPosition() : touch->second->start, Vec2(0), false, false, true, 0});
}

bool Pointing::Click(SceneObject& object) {
    constexpr int Finger = -1;
    if (!Press(object, Finger)) return false;
    Release(Finger);
    return true;
}

void Pointing::Start() {
    static bool hooked = false;
    if (!std::exchange(hooked, true)) Loop::On(Stage::Input, Dispatch);
}

}  // namespace Engine
