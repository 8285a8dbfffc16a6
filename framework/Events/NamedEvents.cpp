/*
 * Keeps a map from names to events. Raising and listening both go through TryGetEvent and do
 * nothing for an unknown name, so Declare has to run before Hear.
 */
#include "framework/Events/NamedEvents.h"

#include <utility>

#include "engine/scene/SceneObject.h"

namespace Trekmont {

void NamedEvents::Declare(std::initializer_list<const char*> names) {
    // A name that is already there keeps its event and its listeners.
    for (const auto* name : names) events[name];
}

Engine::Event<float>* NamedEvents::TryGetEvent(const std::string& name) {
    const auto found = events.find(name);
    return found == events.end() ? nullptr : &found->second;
}

void NamedEvents::Trigger(const std::string& name, float value) {
    if (auto* event = TryGetEvent(name)) event->Raise(value);
}

void NamedEvents::Hear(const Engine::Component& listener, const std::string& name,
                       Engine::Event<float>::Callback callback) {
    auto* hub = listener.Owner().GetInParents<NamedEvents>();
    // Only the nearest hub is asked; if it lacks the name, those above it are not tried.
    auto* event = hub ? hub->TryGetEvent(name) : nullptr;
    if (event) event->Add(&listener, std::move(callback));
}

}  // namespace Trekmont
