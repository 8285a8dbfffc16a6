#pragma once

#include <map>
#include <string>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Trekmont {

/// Events that are known by name, for those who put things together: a held tool raises "On Equip", and what stands
/// on it or below it answers, without either knowing the other.
///
///     object.Add<NamedEvents>().Declare({"On Equip", "On Holster"});
///     NamedEvents::Hear(*this, "On Equip", [this](float speed) { ... });
class NamedEvents : public Engine::Component {
public:
    void Declare(std::initializer_list<const char*> names);
    /// None for a name that isn't declared.
    Engine::Event<float>* TryGetEvent(const std::string& name);
    /// Nothing happens when nobody declared it, or nobody listens.
    void Trigger(const std::string& name, float value = 1);

    /// Listens to the events of the listener's own object, or of the nearest one above that has any.
    static void Hear(const Engine::Component& listener, const std::string& name,
                     Engine::Event<float>::Callback callback);

private:
    std::map<std::string, Engine::Event<float>> events;
};

}  // namespace Trekmont
