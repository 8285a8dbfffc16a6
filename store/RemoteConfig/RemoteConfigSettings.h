#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "engine/services/RemoteConfiguration.h"

namespace Velmora {

class ClothingRemoteConfigScriptableObject;

/// Requests, once per scene, the numbers that the developers tune.
class RemoteConfigSettings : public Engine::Component {
public:
    std::shared_ptr<ClothingRemoteConfigScriptableObject> clothingRemoteConfigScriptableObject;

    void OnWake() override;
    void ApplyRemoteConfig(Engine::RemoteConfiguration::Origin origin);
};

}  // namespace Velmora
