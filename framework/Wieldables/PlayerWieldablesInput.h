#pragma once

#include "framework/Movement/MotionButton.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IPauseHandler;
class IWieldablesController;
namespace WieldableSystem {
class IAimHandler;
class IReloadHandler;
class IUseHandler;
class IWieldable;
}  // namespace WieldableSystem

namespace InputSystem {

/// Passes on to the held item what the player's fingers ask for. One that can't be aimed or loaded ignores that. While
/// an item is put away, the next one is asked already, and acts as soon as it is up.
class PlayerWieldablesInput : public CharacterBehaviour {
public:
    /// Holds while it is held; a short tap aims until the next one.
    MovementSystem::MotionButton aim;

    void PressUse(bool down);
    void Reload() { wantsReload = true; }

    WieldableSystem::IWieldable* Wieldable() const { return m_Wieldable.Get(); }
    WieldableSystem::IUseHandler* UseHandler() const { return m_UseHandler.Get(); }
    WieldableSystem::IAimHandler* AimHandler() const { return m_AimHandler.Get(); }
    WieldableSystem::IReloadHandler* ReloadHandler() const { return m_ReloadHandler.Get(); }

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    void Take(WieldableSystem::IWieldable* wieldable);
    void OnWieldableEquipped(WieldableSystem::IWieldable* wieldable);
    void LetGo();
    void HandleUseInput();

    Engine::Ref<IPauseHandler> m_PauseHandler;
    Engine::Ref<IWieldablesController> m_Controller;
    Engine::Ref<WieldableSystem::IWieldable> m_Wieldable;
    Engine::Ref<WieldableSystem::IAimHandler> m_AimHandler;
    Engine::Ref<WieldableSystem::IUseHandler> m_UseHandler;
    Engine::Ref<WieldableSystem::IReloadHandler> m_ReloadHandler;
    bool wantsReload = false;
    bool isUsing = false;
    bool hasHeld = false;  // since it was pressed
};

}  // namespace InputSystem
}  // namespace Trekmont
