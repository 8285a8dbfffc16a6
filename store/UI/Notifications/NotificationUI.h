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

/// Notices in the corner of the player's screen. They make way for the computer, and end with the day.
class NotificationUI : public Engine::Component {
public:
    inline static Engine::Ref<NotificationUI> Instance;  // the scene's

    std::vector<Engine::Ref<NotificationTemplateUI>> leftTopNotificationTemplates;
    // For scenes that hold auctions, races and gifts. Each may be none.
    Engine::Ref<Engine::SceneObject> auctionOpenNotification, raceNotification;
    Engine::Ref<Trekmont::UISystem::PanelUI> collectedSantaGiftNotification;

    /// What can be read there already stays for longer. When all places are taken, it has that of the oldest.
    void AddNewNotification(const Engine::Wording& text, std::string_view icon = "");
    void CloseNotifications();
    void CloseAuctionNotification();
    /// On days with a race.
    void OpenOpenRaceNotification();
    void CloseRaceNotification();
    /// At once.
    void CloseSantaGiftNotificationAfterDelay();
    /// Not at the computer, nor where the view is cleared.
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
