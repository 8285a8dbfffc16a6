#pragma once

#include "framework/_Core/Character.h"
#include "framework/_Core/PlayerEvents.h"

namespace Velmora::Game {
class IPlaceableController;
}
namespace Velmora::Inputs {
enum class PlayerActionType : int;
}

namespace Trekmont {

class ICharacterMotor;
class ILookHandler;
class IInteractionHandler;

/// The character that the person at the device plays. There is one; a second takes itself off its object.
class Player : public Character, public PlayerEvents {
public:
    /// None in scenes without a player. Modules can rely on it from their first frame, not while they are set up.
    static Player* LocalPlayer() { return m_Player.Get(); }
    static void SetLocalPlayer(Player* player);

    Engine::Ref<ICharacterMotor> characterMotor;
    Engine::Ref<ILookHandler> lookHandler;
    Engine::Ref<IInteractionHandler> interactionHandler;
    Engine::Ref<Velmora::Game::IPlaceableController> buildableControllerNew;
    Engine::Ref<Velmora::Game::ICarryController> carryController;

    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override;

private:
    void OnPlayerInputBlockChanged(Velmora::Inputs::PlayerActionType type);

    inline static Engine::Ref<Player> m_Player;
};

}  // namespace Trekmont
