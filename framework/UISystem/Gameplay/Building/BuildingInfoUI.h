#pragma once

#include "engine/core/Event.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::BuildingSystem {
class Placeable;
}

namespace Trekmont::UISystem {

/// Tells a screen what the player builds, so that it can show other hints for what joins a structure than for what
/// stands alone.
class BuildingInfoUI : public PlayerUIBehaviour {
public:
    Engine::Event<> m_OnCustomBuildingStarted;
    Engine::Event<> m_OnPremadeBuildingStarted;
    Engine::Event<> m_OnBuildingEnded;
    Engine::Event<BuildingSystem::Placeable*> m_OnPlaceableChanged;
    Engine::Event<> m_OnObjectPlace;

    void OnAttachment() override;
};

}  // namespace Trekmont::UISystem
