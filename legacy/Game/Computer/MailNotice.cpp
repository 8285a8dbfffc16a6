#include "legacy/Game/Computer/MailNotice.h"

#include <utility>

#include "engine/scene/Time.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Computer/MailManager.h"
#include "store/UI/Notifications/NotificationUI.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void MailNotice::OnEnable() { WhileEnabled(Velmora::EventManager::NewMailArrived, this, &MailNotice::Announce); }

/// The first letter was there before him.
void MailNotice::OnStart() {
    constexpr float LooksAround = 3;
    After(LooksAround, [this] {
        const auto& letters = MailManager::Instance->Letters();
        if (letters.size() == 1 && !letters.front()->isRead) Announce();
    });
}

void MailNotice::Announce() {
    const auto& letter = *MailManager::Instance->Letters().front();
    if (letter.kind == Letter::Kind::Bought) return;  // he has just done it himself
    auto* corner = Velmora::UI::NotificationUI::Instance.Get();
    if (corner && corner->IsSeen()) corner->AddNewNotification(letter.Subject(), "mail");
    else Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(letter.Subject(), false);
    // One chime for all that come together.
    const float now = Engine::Time::Now();
    if (std::exchange(lastChime, now) != now) Trekmont::SoundPlayer{"toast"}.Play2D();
}

}  // namespace Hollwick
