#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IBuildingController;
class IWieldablesController;
namespace WieldableSystem {
class IWieldable;
}

namespace InputSystem {

/// Brings materials to what is being built. While the player chooses a place, his hands are empty: the same finger
/// would swing his axe. Taking a beam into them gives up the piece.
class PlayerBuildingInput : public CharacterBehaviour {
public:
    /// From the arms if he carries some, else out of his bags.
    void AddMaterial() const;

protected:
    void OnInitialized() override;

private:
    void OnWieldableEquipped(WieldableSystem::IWieldable* wieldable);
    Engine::Sequence EmptyHands();

    Engine::Ref<IBuildingController> m_BuildingController;
    Engine::Ref<IWieldablesController> m_Hands;
};

}  // namespace InputSystem
}  // namespace Trekmont
