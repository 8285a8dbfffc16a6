#include "legacy/Game/Computer/MailNotice.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Time.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Computer/MailManager.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Notifications/NotificationUI.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void MailNotice::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewMailArrived, [this] {
        const auto& letter = *MailManager::Instance->Letters().front();
        if (letter.kind != Letter::Kind::Bought) Announce(letter.Subject());  // he has just bought the house himself
    });
}

void MailNotice::OnStart() { StartSequence(WelcomeNewcomer()); }

/// The letter that explains the game was there from the start. He is told of it once he has entered his name.
Engine::Sequence MailNotice::WelcomeNewcomer() {
    using Velmora::Inputs::InputManager, Velmora::Inputs::PlayerActionType;
    constexpr float LooksAround = 3;
    do co_await Engine::Seconds(LooksAround);
    while (InputManager::Instance->CurrentPlayerActionType() != PlayerActionType::Normal);
    const auto isWelcome = [](const auto& letter) { return letter->kind == Letter::Kind::Welcome; };
    const auto& letters = MailManager::Instance->Letters();
    const auto welcome = std::ranges::find_if(letters, isWelcome);
    if (welcome != letters.end() && !(*welcome)->isRead) Announce({"Mail", "Welcome notice"});
}

void MailNotice::Announce(const Engine::Wording& news) {
    auto* corner = Velmora::UI::NotificationUI::Instance.Get();
    if (corner && corner->IsSeen()) corner->AddNewNotification(news, "mail");
    else Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(news, false);
    // One chime for letters that come together.
    const float now = Engine::Time::Now();
    if (std::exchange(lastChime, now) != now) Trekmont::SoundPlayer{"toast"}.Play2D();
}

}  // namespace Hollwick
