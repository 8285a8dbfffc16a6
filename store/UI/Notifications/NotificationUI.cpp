/*
 * Spreads notices over a fixed set of places, which are reused in turn, and hides or clears them
 * as game events demand. CloseUI and ShowUI switch the whole panel, while CloseNotifications
 * removes the single notices. The auction, race and gift signs are separate objects that a scene
 * may lack.
 */
#include "store/UI/Notifications/NotificationUI.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/UI/Notifications/NotificationTemplateUI.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI {

void NotificationUI::OnWake() {
    Instance = this;
    // The audio source is optional and tested before use. The panel is not tested, so this object
    // must have one.
    audioSource = Owner().Get<Engine::AudioSource>();
    panelUI = Owner().Get<Trekmont::UISystem::PanelUI>();
}

void NotificationUI::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::OnDayEnd, this, &NotificationUI::CloseNotifications);
    // Closing the shop also removes the auction and race signs, which the day's end leaves alone.
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopIsClosing, [this] {
        CloseNotifications();
        CloseAuctionNotification();
    });
    WhileEnabled(EventManager::NewMailArrived, this, &NotificationUI::NewMailArrived);
    WhileEnabled(EventManager::computerScreenEnter, this, &NotificationUI::CloseUI);
    WhileEnabled(EventManager::computerScreenExit, this, &NotificationUI::ShowUI);
    WhileEnabled(EventManager::CloseTopInfoUI, this, &NotificationUI::CloseUI);
    WhileEnabled(EventManager::ActiveTopInfoUI, this, &NotificationUI::ShowUI);
}

void NotificationUI::AddNewNotification(const Engine::Wording& text, std::string_view icon) {
    const auto same =
        std::ranges::find_if(leftTopNotificationTemplates, [&](const auto& notice) { return notice->Says(text); });
    // Showing it again restarts its time in the same place, and the index stays where it is.
    if (same != leftTopNotificationTemplates.end()) return (*same)->Show(text, icon);
    // With no places at all, at() throws here, before the remainder below could divide by zero.
    leftTopNotificationTemplates.at(activeNotificationTemplateIndex)->Show(text, icon);
    // With four places the index runs 0, 1, 2, 3 and then returns to 0.
    activeNotificationTemplateIndex = (activeNotificationTemplateIndex + 1) % leftTopNotificationTemplates.size();
}

void NotificationUI::CloseNotifications() {
    for (const auto& notice : leftTopNotificationTemplates) notice->Owner().SetActive(false);
}

void NotificationUI::CloseAuctionNotification() {
    if (auctionOpenNotification) auctionOpenNotification->SetActive(false);
    CloseRaceNotification();
}

void NotificationUI::OpenOpenRaceNotification() {
    const auto& settings = Hollwick::GameSettings::Instance;
    const int today = Trekmont::WorldManagement::WorldManager::Instance->GetDaysID();
    // The sign needs a race today as well as settings. The day is asked for before these tests, so
    // a world manager must exist by then.
    if (raceNotification && settings && settings->raceSettings.HasRaceToday(today)) raceNotification->SetActive(true);
}

void NotificationUI::CloseRaceNotification() {
    if (raceNotification) raceNotification->SetActive(false);
}

void NotificationUI::CloseSantaGiftNotificationAfterDelay() {
    if (collectedSantaGiftNotification) collectedSantaGiftNotification->Show(false);
}

bool NotificationUI::IsSeen() const { return IsActiveAndEnabled() && panelUI->IsVisible(); }
// The notices' own active state is not touched here, unlike in CloseNotifications.
void NotificationUI::CloseUI() { panelUI->Show(false); }
void NotificationUI::ShowUI() { panelUI->Show(true); }

void NotificationUI::NewMailArrived() {
    if (audioSource) audioSource->Play();
}

}  // namespace Velmora::UI
