#include "engine/scene/Lifecycle.h"

#include <algorithm>

#include "engine/core/Guard.h"
#include "engine/scene/Component.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Sequences.h"

namespace Engine {
namespace {

/// Components that want a step, in the order in which they were enabled. One that is removed while a step runs leaves a
/// gap until it is over; one that is added waits for the next step.
class StepList {
public:
    void Add(Component& component) { components.push_back(&component); }
    void Remove(Component& component) {
        const auto found = std::find(components.begin(), components.end(), &component);
        if (found == components.end()) return;
        if (stepping) {
            *found = nullptr;
            gaps = true;
        } else {
            components.erase(found);
        }
    }
    template <class Step>
    void Run(Step&& step) {
        stepping = true;
        const auto count = components.size();
        for (std::size_t i = 0; i < count; ++i) {
            if (components[i]) step(*components[i]);
        }
        stepping = false;
        if (gaps) std::erase(components, nullptr);
        gaps = false;
    }

private:
    std::vector<Component*> components;
    bool stepping = false;
    bool gaps = false;
};

struct State {
    StepList fixed;
    StepList frame;
    StepList late;
    std::vector<Ref<Component>> starting;
    std::vector<Ref<SceneObject>> doomedObjects;
    std::vector<Ref<Component>> doomedComponents;
};

State& Get() {
    static auto* state = new State;
    return *state;
}

}  // namespace

void Lifecycle::Refresh(SceneObject& changed) { Refresh(std::vector<SceneObject*>{&changed}); }

void Lifecycle::Refresh(const std::vector<SceneObject*>& changed) {
    std::vector<SceneObject*> on, off;
    for (auto* object : changed) UpdateActive(*object, on, off);

    for (auto* object : off) {
        // A listener may have switched it on again meanwhile.
        for (std::size_t i = 0; i < object->components.size() && !object->activeInTree; ++i) {
            Disable(*object->components[i]);
        }
        if (object->activeInTree) continue;
        for (const auto& component : object->components) {
            if (component->hasSequences) Sequences::StopAll(*component);
        }
    }
    if (on.empty()) return;

    std::vector<Component*> waking;
    for (auto* object : on) {
        for (const auto& component : object->components) waking.push_back(component.get());
    }
    std::stable_sort(waking.begin(), waking.end(),
                     [](auto* a, auto* b) { return a->type->wakePriority < b->type->wakePriority; });
    for (auto* component : waking) Wake(*component);
    for (auto* component : waking) Enable(*component);
}

void Lifecycle::Refresh(Component& changed) {
    if (changed.enabled) {
        Wake(changed);
        Enable(changed);
    } else {
        Disable(changed);
    }
}

void Lifecycle::UpdateActive(SceneObject& object, std::vector<SceneObject*>& switchedOn,
                             std::vector<SceneObject*>& switchedOff) {
    const bool parentActive = object.parent ? object.parent->activeInTree : object.scene && !object.scene->building;
    const bool active = parentActive && object.activeSelf && !object.building;
    // If the top of a branch doesn't change, nothing below it does: every switch there was applied when it changed. An
    // object that was just moved here may differ, but then its top changes too.
    if (active == object.activeInTree) return;
    object.activeInTree = active;
    (active ? switchedOn : switchedOff).push_back(&object);
    for (const auto& child : object.children) UpdateActive(*child, switchedOn, switchedOff);
}

void Lifecycle::Build(SceneObject& object, const std::function<void(SceneObject&)>& build) {
    object.building = true;
    Guarded(&object, "template", [&] { build(object); });
    object.building = false;
}

void Lifecycle::Wake(Component& component) {
    if (component.woken || component.destroying || !component.owner->activeInTree) return;
    component.woken = true;
    Guarded(&component, "wake", [&] { component.OnWake(); });
}

void Lifecycle::Enable(Component& component) {
    if (component.running || !component.woken || !component.enabled || component.destroying ||
        !component.owner->activeInTree) {
        return;
    }
    component.running = true;
    auto& state = Get();
    if (component.type->hasFixedStep) state.fixed.Add(component);
    if (component.type->hasFrame) state.frame.Add(component);
    if (component.type->hasLateFrame) state.late.Add(component);
    if (!component.started) state.starting.push_back(&component);
    Guarded(&component, "enable", [&] { component.OnEnable(); });
}

void Lifecycle::Disable(Component& component) {
    if (!component.running) return;
    component.running = false;
    auto& state = Get();
    if (component.type->hasFixedStep) state.fixed.Remove(component);
    if (component.type->hasFrame) state.frame.Remove(component);
    if (component.type->hasLateFrame) state.late.Remove(component);
    const auto listeners = std::exchange(component.enabledListeners, {});  // it may be enabled again at once
    Guarded(&component, "disable", [&] { component.OnDisable(); });
    for (const auto& [event, connection] : listeners) {
        if (const auto alive = event.lock()) alive->Remove(connection);
    }
}

void Lifecycle::StepStart() {
    for (const auto& waiting : std::exchange(Get().starting, {})) {
        auto* component = waiting.Get();
        // One that is switched off again meanwhile comes back to this list when it is enabled.
        if (!component || component->started || !component->running) continue;
        component->started = true;
        Guarded(component, "start", [&] { component->OnStart(); });
    }
}

void Lifecycle::StepFixed() {
    Get().fixed.Run([](Component& c) {
        if (c.started) Guarded(&c, "fixed step", [&] { c.OnFixedStep(); });
    });
}
void Lifecycle::StepFrame() {
    Get().frame.Run([](Component& c) {
        if (c.started) Guarded(&c, "frame", [&] { c.OnFrame(); });
    });
}
void Lifecycle::StepLateFrame() {
    Get().late.Run([](Component& c) {
        if (c.started) Guarded(&c, "late frame", [&] { c.OnLateFrame(); });
    });
}

void Lifecycle::Destroy(SceneObject& object) {
    if (std::exchange(object.destroying, true)) return;
    Get().doomedObjects.push_back(&object);
}

void Lifecycle::Destroy(Component& component) {
    if (std::exchange(component.destroying, true)) return;
    Get().doomedComponents.push_back(&component);
}

void Lifecycle::DestroyPending() {
    auto& state = Get();
    // What a destroy step destroys goes in the same frame.
    while (!state.doomedObjects.empty() || !state.doomedComponents.empty()) {
        for (const auto& doomed : std::exchange(state.doomedComponents, {})) {
            auto* component = doomed.Get();
            if (!component) continue;
            Disable(*component);
            if (component->hasSequences) Sequences::StopAll(*component);
            if (component->woken) Guarded(component, "destroy", [&] { component->OnDestroy(); });
            component->Retire();
            auto& held = component->owner->components;
            const auto place = std::ranges::find_if(held, [=](const auto& each) { return each.get() == component; });
            const auto gone = std::move(*place);  // out of the list first: its destructor may look at its neighbours
            held.erase(place);
        }
        for (const auto& doomed : std::exchange(state.doomedObjects, {})) {
            if (auto* object = doomed.Get()) Remove(*object);
        }
    }
}

void Lifecycle::Remove(SceneObject& object) {
    object.activeSelf = false;
    object.building = true;  // for good: a listener may try to switch it on again
    Refresh(object);
    TellDestroyed(object);
    Retire(object);
    object.Detach();  // nobody keeps what this returns, so the object is deleted
}

void Lifecycle::TellDestroyed(SceneObject& object) {
    for (std::size_t i = 0; i < object.components.size(); ++i) {
        auto& component = *object.components[i];
        component.destroying = true;
        if (component.woken) Guarded(&component, "destroy", [&] { component.OnDestroy(); });
    }
    for (std::size_t i = 0; i < object.children.size(); ++i) TellDestroyed(*object.children[i]);
}

void Lifecycle::Retire(SceneObject& object) {
    for (const auto& child : object.children) Retire(*child);
    for (const auto& component : object.components) component->Retire();
    object.SceneObject::Retire();
}

void Lifecycle::DestroyAll(Scene& scene) {
    // All are switched off before the first one is destroyed, and no destroy step wakes a neighbour or a new object.
    scene.building = true;
    std::vector<SceneObject*> roots;
    for (const auto& root : scene.roots) {
        root->activeSelf = false;
        roots.push_back(root.get());
    }
    Refresh(roots);
    while (!scene.roots.empty()) Remove(*scene.roots.front());
}

}  // namespace Engine
