#pragma once

#include <string_view>

#include "engine/scene/Component.h"
#include "engine/services/Analytics.h"

namespace Velmora {

/// Where the game tells what players do: `GAZumo::SendEvent("Rewarded Watch")`. A scene that counts holds one; in
/// others nothing is sent.
class GAZumo : public Engine::Component {
public:
    inline static Engine::Ref<GAZumo> Instance;

    /// With whatever else is worth knowing, by name.
    static void SendEvent(std::string_view eventName, const Engine::Analytics::Fields& fields = {});

    void OnWake() override;
};

}  // namespace Velmora
