/*
 * Polls the developer keys each frame and acts on the world clock, the player's data and the view.
 * For ToggleInterface, closedAllUI itself is the state: empty while the view shows, set while it
 * is hidden. Ask leaves the game as it is and logs which answer was pressed.
 */
#include "legacy/Game/UI/TownAdminKeys.h"

#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/ui/Widgets.h"
#include "framework/World/TimeSettings.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/UI/QuestionUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Input;
using Engine::KeyCode;
using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::PlayerDatabase;

void TownAdminKeys::OnFrame() {
    auto& clock = *WorldManager::Instance;
    if (Input::WentDown(KeyCode::F3)) {
        PlayerDatabase::AddNewSkillPoint(1000);
        PlayerDatabase::Instance()->UpdatePocketMoneyCount(100'000, true);
        clock.SetTotalDays(clock.TotalDays() + 7);
    }
    if (Input::WentDown(KeyCode::F4)) ToggleInterface();
    if (Input::WentDown(KeyCode::F7)) {
        auto time = clock.M_Time();
        time.ProgressTime = !time.ProgressTime;
        // The time was copied into a local, so the flipped flag takes effect only when the copy is
        // set back.
        clock.SetM_Time(time);
    }
    // The letters O and P could be meant for a text field; the F keys above work even while
    // typing.
    if (Engine::InputField::IsTyping()) return;
    if (Input::WentDown(KeyCode::O)) Ask("Do you want to buy it?");
    if (Input::WentDown(KeyCode::P)) Ask("Do you agree?");
}

void TownAdminKeys::Ask(const char* question) {
    QuestionUI::Instance->OpenQuestionUI(question)
        .OnApprove([] { Engine::Log::Debug("Yes was pressed"); })
        .OnCancel([] { Engine::Log::Debug("No was pressed"); });
}

void TownAdminKeys::ToggleInterface() {
    using Trekmont::Focus;
    Velmora::EventManager::mailReaded();  // updates the marks of new letters
    closedAllUI = closedAllUI ? Focus::Hold() : Focus::Hide(Trekmont::ViewParts::All());
}

}  // namespace Hollwick
