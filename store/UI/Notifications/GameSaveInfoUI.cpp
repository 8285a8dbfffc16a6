/*
 * Shows a sign when a save starts and hides it two seconds after the game is saved.
 */
#include "store/UI/Notifications/GameSaveInfoUI.h"

#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI {

void GameSaveInfoUI::OnEnable() {
    WhileEnabled(EventManager::AutoSaveOnStart, this, &GameSaveInfoUI::SaveStart);
    WhileEnabled(Trekmont::LevelEvents::onGameSaveStart, this, &GameSaveInfoUI::SaveStart);
    WhileEnabled(Trekmont::LevelEvents::onGameSaved, this, &GameSaveInfoUI::SaveEnd);
}

void GameSaveInfoUI::SaveStart() {
    // Otherwise the countdown of an earlier save could hide the sign during this one.
    StopSequence(hiding);
    Owner().Child(0).SetActive(true);
}

void GameSaveInfoUI::SaveEnd() {
    StopSequence(hiding);
    // The sign is passed as a parameter, not captured, because the lambda object is gone before
    // the sequence resumes.
    hiding = StartSequence([](Engine::SceneObject& sign) -> Engine::Sequence {
        co_await Engine::Seconds(2);
        sign.SetActive(false);
    }(Owner().Child(0)));
}

}  // namespace Velmora::UI
