/*
 * Keeps named events in a map whose entries stay at their addresses as others are added. Listen
 * drops the callback when the name isn't declared yet, so Declare has to come first.
 */
#include "framework/Events/TMQEventHandler.h"

#include <utility>

#include "engine/scene/SceneObject.h"

namespace Trekmont {

void TMQEventHandler::Declare(std::initializer_list<const char*> names) {
    for (const auto* name : names) m_EventsNameDictionary.try_emplace(name, name);
}

TMQEvent* TMQEventHandler::TryGetEventWithName(const std::string& name) {
    const auto found = m_EventsNameDictionary.find(name);
    return found == m_EventsNameDictionary.end() ? nullptr : &found->second;
}

void TMQEventHandler::Listen(const Engine::Component& listener, const std::string& name,
                             FloatEvent::Callback callback) {
    // Looks for the interface, so another component that implements it can be the hub as well.
    auto* hub = listener.Owner().GetInParents<ITMQEventHandler>();
    auto* event = hub ? hub->TryGetEventWithName(name) : nullptr;
    if (event) event->onActionTriggered.Add(&listener, std::move(callback));
}

}  // namespace Trekmont
