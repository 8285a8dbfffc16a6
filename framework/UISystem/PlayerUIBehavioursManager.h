#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/UISystem/IPlayerUIBehaviour.h"

namespace Trekmont {
class ICharacter;
}

namespace Trekmont::UISystem {

/// Stands above the player's screen elements, brings them together with the player, and updates them.
class PlayerUIBehavioursManager : public Engine::Component {
public:
    /// At once, or as soon as the player is ready.
    void AttachToPlayer(ICharacter* player);
    void DetachFromPlayer(ICharacter* player);
    void AddBehaviour(IPlayerUIBehaviour& behaviour);
    void RemoveBehaviour(IPlayerUIBehaviour& behaviour);

    void OnFrame() override;
    void OnDisable() override;

private:
    void AttachBehaviours();

    std::vector<Engine::Ref<IPlayerUIBehaviour>> m_UIBehaviours;
    Engine::Ref<ICharacter> m_AttachedPlayer;
};

}  // namespace Trekmont::UISystem
