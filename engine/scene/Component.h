#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "engine/core/Object.h"
#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {

class SceneObject;
struct ComponentType;

/// One part of what a scene object does. Override only the steps you need: what isn't overridden is never called, so a
/// component without OnFrame costs nothing each frame.
///
/// Order of the calls: OnWake (once, when first active), OnEnable, OnStart (once, before its first frame), then
/// OnFixedStep / OnFrame / OnLateFrame, OnDisable, OnDestroy (only if it woke).
class Component : public Object {
public:
    Component();
    ~Component() override;

    virtual void OnWake() {}
    virtual void OnEnable() {}
    virtual void OnStart() {}
    virtual void OnFixedStep() {}
    virtual void OnFrame() {}
    /// After animation has posed everything.
    virtual void OnLateFrame() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}

    std::string Describe() const override;
    SceneObject& Owner() const { return *owner; }
    const ComponentType& Type() const { return *type; }

    /// The component's own switch; independent of its object's.
    bool Enabled() const { return enabled; }
    void SetEnabled(bool value);
    bool IsActiveAndEnabled() const { return running; }
    bool HasWoken() const { return woken; }

    /// Takes effect at the end of the frame; until then the component can be used.
    void Destroy();

    /// Runs `sequence` at once up to its first wait. It ends when this component's object is deactivated or
    /// destroyed, not when only the component is disabled.
    SequenceHandle StartSequence(Sequence sequence);
    /// The sequence goes no further; none of its remaining code runs.
    void StopSequence(SequenceHandle handle);
    void StopAllSequences();

    /// Calls back after that much game time, also while the object is inactive, but not after it is destroyed.
    void After(float seconds, std::function<void()> call);
    /// The same in real time: goes on while the game is paused.
    void AfterReal(float seconds, std::function<void()> call);

protected:
    /// Subscribes until the next OnDisable. Call it from OnEnable; nothing has to be unsubscribed by hand.
    ///     WhileEnabled(WorldManager::OnDayEnd, this, &MarketOpenSign::Close);
    template <class AnyEvent, class T, class Method>
    void WhileEnabled(AnyEvent& event, T* self, Method method) {
        enabledListeners.push_back({event.Watch(), event.Add(self, method)});
    }
    template <class AnyEvent>
    void WhileEnabled(AnyEvent& event, typename AnyEvent::Callback callback) {
        enabledListeners.push_back({event.Watch(), event.Add(this, std::move(callback))});
    }

private:
    friend class SceneObject;
    friend class Lifecycle;
    friend class Sequences;

    struct EnabledListener {
        std::weak_ptr<EventBase> event;
        std::uint64_t connection;
    };

    SceneObject* owner = nullptr;
    const ComponentType* type = nullptr;
    std::vector<EnabledListener> enabledListeners;
    bool enabled = true;
    bool woken = false;
    bool running = false;  // woken, enabled, and its object active in the hierarchy
    bool started = false;
    bool destroying = false;
    bool hasSequences = false;
};

}  // namespace Engine
