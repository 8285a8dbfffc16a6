#pragma once

#include <utility>
#include <vector>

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
    /// Call the base: it ends WhileAttached.
    void OnDetachment() override;
    void OnInterfaceUpdate() override {}

protected:
    /// Listens until the element is taken away from the player.
    template <class AnyEvent, class... Listener>
    void WhileAttached(AnyEvent& event, Listener... listener) {
        attachedListeners.emplace_back(event.Watch(), event.Add(std::move(listener)...));
    }

    template <ModuleInterface M>
    M* GetModule() const {
        return player->GetModule<M>();
    }

    template <ModuleInterface M>
    M& Module() const {
        return player->Module<M>();
    }

private:
    Engine::Ref<ICharacter> player;
    bool initialized = false;
    std::vector<std::pair<std::weak_ptr<Engine::EventBase>, std::uint64_t>> attachedListeners;
};

}  // namespace Trekmont::UISystem
