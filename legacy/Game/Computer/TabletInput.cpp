/*
 * Turns the choice on the tool wheel into putting the tablet away or taking it out. Putting away
 * happens at once, while taking out is only noted in isWanted. OnFrame does it when the view is
 * free and no lesson is busy.
 */
#include "legacy/Game/Computer/TabletInput.h"

#include "legacy/Game/Computer/TabletController.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/Tutorial/VisualTutorialUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void TabletInput::OnEnable() {
    WhileEnabled(HandWheelUI_Input::OnTabletOpenUIButtonSelected, this, &TabletInput::ActiveTable);
}

void TabletInput::ActiveTable() {
    // A choice made while the tablet moves is dropped, not kept for later.
    if (tabletController->TabletAnimationPlaying()) return;
    if (tabletController->TabletActive()) {
        FinishTutorialStep();
        tabletController->CloseTablet();
    } else if (TabletController::IsViewFree()) {
        isWanted = true;
    }
}

/// A player who puts the tablet away again knows how to use it.
void TabletInput::FinishTutorialStep() {
    constexpr int UseTheTablet = 5;
    if (Velmora::Game::PlayerDatabase::Instance()->tutorialData.currentTutorialIndex == UseTheTablet)
        Velmora::EventManager::TutorialCompleted();
}

void TabletInput::OnFrame() {
    const auto& lessons = VisualTutorialUI::Instance;
    if (!isWanted || !TabletController::IsViewFree() || (lessons && lessons->IsBusy())) return;
    // Cleared first, so that one choice opens the tablet once.
    isWanted = false;
    tabletController->OpenTablet();
}

}  // namespace Hollwick
