#pragma once

#include <string_view>

#include "engine/scene/Component.h"
#include "engine/services/Analytics.h"

namespace Velmora {

/// Reports what players do: `GAZumo::SendEvent("Rewarded Watch")`. Nothing is sent in a scene without one.
class GAZumo : public Engine::Component {
public:
    inline static Engine::Ref<GAZumo> Instance;

    /// `fields` hold further details by name.
    static void SendEvent(std::string_view eventName, const Engine::Analytics::Fields& fields = {});

    void OnWake() override;
};

}  // namespace Velmora
