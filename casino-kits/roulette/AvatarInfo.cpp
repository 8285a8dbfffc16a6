#include "casino-kits/roulette/AvatarInfo.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Casino {

using Hollwick::PlayerCharacter;

void AvatarInfo::OnEnable() {
    const auto& face = PlayerCharacter::Traits().Sprite;
    if (face) Icon->texture = face;
    nameText->SetText(PlayerCharacter::Name());
    StopTimer();
}

void AvatarInfo::FillInfo(const std::string& nickname, int balance) const {
    nameText->SetText(nickname);
    SetCredits(balance);
}

void AvatarInfo::SetCredits(int balance) const { creditsText->SetText(Engine::FormatNumber(balance, "0")); }

void AvatarInfo::StartTimer(float seconds) {
    totalTime = seconds;
    timerOn = true;
    timeRim->fillAmount = 1;
}

void AvatarInfo::StopTimer() {
    timerOn = false;
    timeRim->fillAmount = 0;
}

void AvatarInfo::ShowReady() const { readySprite->SetActive(true); }

void AvatarInfo::HideReady() const { readySprite->SetActive(false); }

void AvatarInfo::ToggleGoldRim(bool on) const {
    timeRim->colour = Engine::Theme::GetColour(on ? "accent" : "textOnDarkMuted");
}

void AvatarInfo::OnFrame() {
    if (!timerOn) return;
    timeRim->fillAmount -= Engine::Time::UnscaledDelta() / totalTime;
    if (timeRim->fillAmount <= 0) StopTimer();
}

}  // namespace Casino
