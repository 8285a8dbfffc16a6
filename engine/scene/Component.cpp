/*
 * Passes a component's requests on to Lifecycle, Sequences and Tween, handing over the component
 * itself as the one they belong to.
 */
#include "engine/scene/Component.h"

#include "engine/core/TypeName.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Sequences.h"
#include "engine/scene/Tween.h"

namespace Engine {

Component::Component() = default;
Component::~Component() = default;

std::string Component::Describe() const {
    // Names the derived class, as typeid looks at the object itself; without an owner the name
    // stands alone.
    return (owner ? owner->Describe() + ": " : "") + ShortTypeName(typeid(*this));
}

void Component::SetEnabled(bool value) {
    if (enabled == value) return;
    enabled = value;
    // Runs after the switch has changed, and not at all when the value stays the same.
    Lifecycle::Refresh(*this);
}

void Component::Destroy() { Lifecycle::Destroy(*this); }

SequenceHandle Component::StartSequence(Sequence sequence) { return Sequences::Start(*this, std::move(sequence)); }
void Component::StopSequence(SequenceHandle handle) { Sequences::Stop(handle); }
void Component::StopAllSequences() { Sequences::StopAll(*this); }

void Component::After(float seconds, std::function<void()> call) { Tween::After(*this, seconds, std::move(call)); }
void Component::AfterReal(float seconds, std::function<void()> call) {
    // Made like any other delay, then switched to real time.
    Tween::After(*this, seconds, std::move(call)).Unscaled();
}

}  // namespace Engine
