#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class AudioSource;
}
namespace Trekmont::UISystem {
class PanelUI;
}

namespace Velmora::UI {

class NotificationTemplateUI;

/// Notices in the corner of the player's screen. They are hidden at the computer, and removed at the end of the day.
class NotificationUI : public Engine::Component {
public:
    inline static Engine::Ref<NotificationUI> Instance;  // the scene's own

    std::vector<Engine::Ref<NotificationTemplateUI>> leftTopNotificationTemplates;
    // For scenes that hold auctions, races and gifts. Each may be none.
    Engine::Ref<Engine::SceneObject> auctionOpenNotification, raceNotification;
    Engine::Ref<Trekmont::UISystem::PanelUI> collectedSantaGiftNotification;

    /// A text that is already shown stays for longer. If all places are taken, it replaces the oldest.
    void AddNewNotification(const Engine::Wording& text, std::string_view icon = "");
    void CloseNotifications();
    void CloseAuctionNotification();
    /// On days with a race.
    void OpenOpenRaceNotification();
    void CloseRaceNotification();
    /// Closes it at once, despite the name.
    void CloseSantaGiftNotificationAfterDelay();
    /// Not at the computer, on a cleared view, or behind the card of a house.
    bool IsSeen() const;

    void OnWake() override;
    void OnEnable() override;

private:
    void CloseUI();
    void ShowUI();
    void NewMailArrived();

    Engine::Ref<Engine::AudioSource> audioSource;
    Engine::Ref<Trekmont::UISystem::PanelUI> panelUI;
    std::size_t activeNotificationTemplateIndex = 0;
};

}  // namespace Velmora::UI
