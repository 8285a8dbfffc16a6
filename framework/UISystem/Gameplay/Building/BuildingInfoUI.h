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
    using PlaceableChangedEvent = Engine::Event<BuildingSystem::Placeable*>;
    Engine::Event<> m_OnCustomBuildingStarted;
    Engine::Event<> m_OnPremadeBuildingStarted;
    Engine::Event<> m_OnBuildingEnded;
    PlaceableChangedEvent m_OnPlaceableChanged;
    Engine::Event<> m_OnObjectPlace;

    void OnAttachment() override;

private:
    void OnBuildingModeUpdate();
    void OnBuildingEnd() { m_OnBuildingEnded(); }
    void OnObjectChanged(BuildingSystem::Placeable* placeable) { m_OnPlaceableChanged(placeable); }
    void OnObjectPlace() { m_OnObjectPlace(); }
};

}  // namespace Trekmont::UISystem
