/*
 * Translates the player's buttons into calls on the held item's handlers. The controller's events
 * choose the item: Take switches to the coming one as soon as the old is being put away, and
 * OnWieldableEquipped starts a use that was pressed meanwhile. OnFrame then repeats the hold,
 * starts a waiting reload and brings the aim in line with the request.
 */
#include "framework/Wieldables/PlayerWieldablesInput.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/IReloadHandler.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont::InputSystem {

using namespace WieldableSystem;

void PlayerWieldablesInput::OnInitialized() {
    m_PauseHandler = GetModule<IPauseHandler>();
    m_Controller = GetModule<IWieldablesController>();
    // The event carries the item that is leaving, so the next one is asked of the controller.
    m_Controller->onWieldableHolsterStart.Add(this, [this](IWieldable*) { Take(m_Controller->ComingWieldable()); });
    m_Controller->onWieldableEquipped.Add(this, &PlayerWieldablesInput::OnWieldableEquipped);
}

void PlayerWieldablesInput::Take(IWieldable* wieldable) {
    // Has to come first, because it interrupts the old item through the handlers replaced below.
    LetGo();
    m_Wieldable = wieldable;
    const auto* object = wieldable ? &wieldable->Object() : nullptr;
    m_UseHandler = object ? object->Get<IUseHandler>() : nullptr;
    m_AimHandler = object ? object->Get<IAimHandler>() : nullptr;
    m_ReloadHandler = object ? object->Get<IReloadHandler>() : nullptr;
}

void PlayerWieldablesInput::OnWieldableEquipped(IWieldable* wieldable) {
    // Taking the same item again would let go of a button pressed during the change.
    if (m_Wieldable != wieldable) Take(wieldable);
    if (isUsing && m_UseHandler) m_UseHandler->Use(UsePhase::Start);
}

void PlayerWieldablesInput::LetGo() {
    // The exchange lets the interruption go out once, although a pause calls this every frame.
    if (std::exchange(isUsing, false) && m_UseHandler) m_UseHandler->Use(UsePhase::Interrupted);
    wantsReload = false;
    aim.Set(false);
    if (m_AimHandler && m_AimHandler->IsAiming()) m_AimHandler->EndAiming();
}

void PlayerWieldablesInput::PressUse(bool down) {
    // The finger is noted before the controller is asked, so a press during a change isn't lost. A
    // repeated state ends here.
    if (!m_UseHandler || std::exchange(isUsing, down) == down || m_Controller->IsEquipping()) return;
    if (!down && !hasHeld) m_UseHandler->Use(UsePhase::Hold);  // pressed and let go within a frame
    hasHeld = false;
    m_UseHandler->Use(down ? UsePhase::Start : UsePhase::End);
}

void PlayerWieldablesInput::HandleUseInput() {
    if (isUsing && m_UseHandler) m_UseHandler->Use(UsePhase::Hold);
    hasHeld = isUsing;
}

void PlayerWieldablesInput::OnFrame() {
    // All requests are dropped, so a button held through the pause has to be pressed anew.
    if (m_PauseHandler && m_PauseHandler->PauseActive()) return LetGo();
    if (m_Controller->IsEquipping()) return;
    HandleUseInput();
    // The wish waits until the handler is ready, or is dropped by LetGo.
    if (wantsReload && m_ReloadHandler && m_ReloadHandler->IsReady()) {
        wantsReload = false;
        m_ReloadHandler->StartReloading();
    }
    // A player who had to stop aiming to run aims again as soon as he can.
    if (m_AimHandler && m_AimHandler->IsAiming() != aim.IsRequested()) {
        if (aim.IsRequested()) m_AimHandler->StartAiming();
        else m_AimHandler->EndAiming();
    }
}

}  // namespace Trekmont::InputSystem
