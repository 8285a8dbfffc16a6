#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/UISystem/IPlayerUIBehaviour.h"
#include "framework/UISystem/IPlayerUIBehavioursManager.h"

namespace Trekmont::UISystem {

/// Stands above the player's screen elements, and updates them as long as there is a player.
class PlayerUIBehavioursManager : public Engine::Component, public IPlayerUIBehavioursManager {
public:
    void AttachToPlayer(ICharacter* player) override;
    void DetachFromPlayer(ICharacter* player) override;
    void AddBehaviour(IPlayerUIBehaviour& behaviour) override;
    void RemoveBehaviour(IPlayerUIBehaviour& behaviour) override;

    void OnFrame() override;
    void OnDisable() override;

private:
    void AttachBehaviours();

    std::vector<Engine::Ref<IPlayerUIBehaviour>> m_UIBehaviours;
    Engine::Ref<ICharacter> m_AttachedPlayer;
};

}  // namespace Trekmont::UISystem
