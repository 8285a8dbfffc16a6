/*
 * Opens and closes a town screen and takes the game's controls with it. Open and Close do nothing
 * if the page is already in that state, so Hold and the OnOpened or OnClosed hook run once per
 * change. The hooks come last, when the page and the hold are settled.
 */
#include "legacy/Game/UI/TownPage.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "store/Game/Input/InputManager.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

// A missing page counts as closed, which lets Close return before touching it.
bool TownPage::IsOpen() const { return page && page->ActiveSelf(); }

void TownPage::Open() {
    if (IsOpen()) return;
    page->SetActive(true);
    Hold(true);
    OnOpened();
}

void TownPage::Close() {
    if (!IsOpen()) return;
    page->SetActive(false);
    Hold(false);
    OnClosed();
}

void TownPage::OnFrame() {
    if (IsOpen() && Engine::Input::WentDown(Engine::KeyCode::Escape)) GoBack();
}

bool TownPage::IsViewFree() {
    const auto* pause = Trekmont::PlayerPauseHandler::Instance.Get();
    const auto* input = Velmora::Inputs::InputManager::Instance.Get();
    const auto* cover = Trekmont::UISystem::FadeScreenUI::Instance();
    // Without a pause handler or an input manager the view isn't free, but a missing fade screen
    // covers nothing.
    return pause && !pause->StopPauseHandler() && input && !input->GamePaused() &&
           input->CurrentPlayerActionType() == Velmora::Inputs::PlayerActionType::Normal &&
           !(cover && cover->m_CanvasGroup->blocksPointer);
}

/// When the scene ends, the player may be gone already.
void TownPage::Hold(bool value) {
    if (auto* pause = Trekmont::PlayerPauseHandler::Instance.Get()) pause->SetStopPauseHandler(value);
    if (auto* input = Velmora::Inputs::InputManager::Instance.Get()) {
        if (value) input->StopInput(Velmora::Inputs::PlayerActionType::Pause);
        else input->ResetInputs();
    }
    if (value) EventManager::CloseAllGameUI();
    else EventManager::ActiveGameUI(true, true, !PlayerCar::Driven);  // who drives has no crosshair
}

}  // namespace Hollwick
