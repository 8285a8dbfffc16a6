#pragma once

#include <initializer_list>
#include <map>

#include "engine/scene/Component.h"
#include "framework/Events/ITMQEventHandler.h"

namespace Trekmont {

/// Events known by name, so that things can be put together from parts: a held tool raises "On Equip", and what is on
/// it or below it answers, without either knowing the other.
///
///     object.Add<TMQEventHandler>().Declare({"On Equip", "On Holster"});
///     TMQEventHandler::Listen(*this, "On Equip", [this](float speed) { ... });
class TMQEventHandler : public Engine::Component, public ITMQEventHandler {
public:
    void Declare(std::initializer_list<const char*> names);
    TMQEvent* TryGetEventWithName(const std::string& name) override;

    /// Listens to the events of the listener's own object, or of the nearest one above that has any.
    static void Listen(const Engine::Component& listener, const std::string& name, FloatEvent::Callback callback);

private:
    std::map<std::string, TMQEvent> m_EventsNameDictionary;
};

}  // namespace Trekmont
