#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class PostVolume;
}

namespace Trekmont::WorldManagement {

/// The two looks of the scene's picture: the world's own, and what happens to the player on top of it.
class PostProcessingManager : public Engine::Component {
public:
    static constexpr int WakePriority = -10;
    inline static Engine::Ref<PostProcessingManager> Instance;

    Engine::Ref<Engine::PostVolume> m_OverlayVolume, m_WorldVolume;

    // None where the scene has none.
    static Engine::PostVolume* OverlayVolume() { return Instance ? Instance->m_OverlayVolume.Get() : nullptr; }
    static Engine::PostVolume* WorldVolume() { return Instance ? Instance->m_WorldVolume.Get() : nullptr; }

    void OnWake() override { Instance = this; }
};

}  // namespace Trekmont::WorldManagement
