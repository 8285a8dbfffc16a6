#pragma once

#include "engine/scene/Component.h"
#include "framework/UISystem/IPlayerUIBehaviour.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::UISystem {

/// The base of the player's screen elements. They are driven by the PlayerUIBehavioursManager above them, so that
/// none of them runs before there is a player.
class PlayerUIBehaviour : public Engine::Component, public IPlayerUIBehaviour {
public:
    ICharacter* Player() const { return player.Get(); }
    bool IsInitialized() const { return initialized; }
    IInventory* PlayerInventory() const { return player->Inventory(); }

    void InitBehaviour(ICharacter* character) override;
    void OnAttachment() override {}
    void OnDetachment() override {}
    void OnInterfaceUpdate() override {}

protected:
    template <ModuleInterface M>
    M* GetModule() const {
        return player->GetModule<M>();
    }

private:
    Engine::Ref<ICharacter> player;
    bool initialized = false;
};

}  // namespace Trekmont::UISystem
