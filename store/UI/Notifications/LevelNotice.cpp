/*
 * Announces a new level with a corner notice and a fanfare while the component is enabled.
 */
#include "store/UI/Notifications/LevelNotice.h"

#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Caption.h"
#include "store/UI/Notifications/NotificationUI.h"

namespace Velmora::UI {

using Game::PlayerDatabase;

void LevelNotice::OnEnable() {
    WhileEnabled(PlayerDatabase::Instance()->OnLevelUp, [this] {
        // Read when the event fires, so the caption uses the level of that moment, not the one at
        // subscription.
        const auto level = Caption::Level(PlayerDatabase::Instance()->level);
        NotificationUI::Instance->AddNewNotification(level + ". " + Engine::Wording("VelmoraGeneralTable", "LevelUp"),
                                                     "trophy");
        fanfare.Play2D();
    });
}

}  // namespace Velmora::UI
