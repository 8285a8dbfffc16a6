#include "legacy/Game/Computer/MailNotice.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Time.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Computer/MailManager.h"
#include "store/UI/Notifications/NotificationUI.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void MailNotice::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewMailArrived, [this] {
        const auto& letter = *MailManager::Instance->Letters().front();
        if (letter.kind != Letter::Kind::Bought) Announce(letter.Subject());  // else he has just done it himself
    });
}

/// The letter that tells what one does here was there before him.
void MailNotice::OnStart() {
    constexpr float LooksAround = 3;
    After(LooksAround, [this] {
        const auto isWelcome = [](const auto& letter) { return letter->kind == Letter::Kind::Welcome; };
        const auto& letters = MailManager::Instance->Letters();
        const auto welcome = std::ranges::find_if(letters, isWelcome);
        if (welcome != letters.end() && !(*welcome)->isRead) Announce({"Mail", "Welcome notice"});
    });
}

void MailNotice::Announce(const Engine::Wording& news) {
    auto* corner = Velmora::UI::NotificationUI::Instance.Get();
    if (corner && corner->IsSeen()) corner->AddNewNotification(news, "mail");
    else Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(news, false);
    // One chime for all that come together.
    const float now = Engine::Time::Now();
    if (std::exchange(lastChime, now) != now) Trekmont::SoundPlayer{"toast"}.Play2D();
}

}  // namespace Hollwick
