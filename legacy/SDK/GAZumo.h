#pragma once

#include <string_view>

#include "engine/scene/Component.h"

namespace Velmora {

/// Where the game tells what players do: `GAZumo::SendEvent("Rewarded Watch")`. A scene that counts holds one; in
/// others nothing is sent.
class GAZumo : public Engine::Component {
public:
    inline static Engine::Ref<GAZumo> Instance;

    static void SendEvent(std::string_view eventName);

    void OnWake() override;
};

}  // namespace Velmora
