/*
 * Sorts an object's components into typed pointers in one pass. The casts that find a class's role
 * run once per class and are remembered, so later passes need only a lookup and a switch. That
 * role is also what makes the unchecked casts here valid.
 */
#include "engine/ui/Parts.h"

#include <unordered_map>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

enum class Kind { Other, Canvas, Rect, Graphic, Group, Stack, Grid, Item, Scroll, Control, Mask };
struct Role {
    // Kept apart from the kind, since a component can be a control, say, and listen to the pointer
    // as well.
    Kind kind = Kind::Other;
    bool listens = false;
};

template <class T>
bool Is(const Component& component) {
    return dynamic_cast<const T*>(&component) != nullptr;
}

// The first match wins, so a component has one kind even if it would pass several of these tests.
Role FindRole(const Component& component) {
    const auto kind = Is<Rect>(component)          ? Kind::Rect
                      : Is<Graphic>(component)     ? Kind::Graphic
                      : Is<Control>(component)     ? Kind::Control
                      : Is<Stack>(component)       ? Kind::Stack
                      : Is<Grid>(component)        ? Kind::Grid
                      : Is<StackItem>(component)   ? Kind::Item
                      : Is<CanvasGroup>(component) ? Kind::Group
                      : Is<ScrollArea>(component)  ? Kind::Scroll
                      : Is<Mask>(component)        ? Kind::Mask
                      : Is<Canvas>(component)      ? Kind::Canvas
                                                   : Kind::Other;
    return {kind, Is<IPointerListener>(component)};
}

/// A class never changes its role, so each is looked into once.
Role RoleOf(const Component& component) {
    // The map is never destroyed, and it has no lock, so calls must come from one thread.
    static auto* roles = new std::unordered_map<const ComponentType*, Role>;
    const auto known = roles->find(&component.Type());
    if (known != roles->end()) return known->second;
    return roles->emplace(&component.Type(), FindRole(component)).first->second;
}

// The first component of a kind stays; later ones are passed over. T must match the kind that
// RoleOf found, because static_cast checks nothing.
template <class T>
void Keep(T*& place, Component& component) {
    if (!place) place = static_cast<T*>(&component);
}

}  // namespace

Parts::Parts(const SceneObject& object) {
    for (const auto& component : object.Components()) {
        const Role role = RoleOf(*component);
        // A Rect is where the object is, whether or not it is switched on.
        if (!component->Enabled() && role.kind != Kind::Rect) continue;
        // Reached only after the check above, so a listener that is switched off doesn't make its
        // object listen.
        listens |= role.listens;
        switch (role.kind) {
            case Kind::Canvas: Keep(canvas, *component); break;
            case Kind::Rect: Keep(rect, *component); break;
            case Kind::Graphic: Keep(graphic, *component); break;
            case Kind::Group: Keep(group, *component); break;
            case Kind::Stack: Keep(stack, *component); break;
            case Kind::Grid: Keep(grid, *component); break;
            case Kind::Item: Keep(item, *component); break;
            case Kind::Scroll: Keep(scroll, *component); break;
            case Kind::Control: Keep(control, *component); break;
            case Kind::Mask: masks = true; break;
            case Kind::Other: break;
        }
    }
}

Graphic* AsShownGraphic(Component& component) {
    return component.Enabled() && RoleOf(component).kind == Kind::Graphic ? static_cast<Graphic*>(&component) : nullptr;
}

}  // namespace Engine
