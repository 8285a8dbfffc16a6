/*
 * Fills a player's card and runs the timer on its rim. Whenever it is enabled, it takes the local
 * player's face and name, but only until ChangeAvatar clears isLocalPlayers for good. FillInfo and
 * ResetInfo both go through ChangeAvatar, so what they set survives hiding and showing the card.
 * StartTimer fills the rim, OnFrame drains it, and StopTimer empties it, at the end or early.
 */
#include "casino-kits/roulette/AvatarInfo.h"

#include <algorithm>

#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Casino {

using Hollwick::PlayerCharacter;

void AvatarInfo::OnEnable() {
    // A wait that was running when the card was hidden doesn't go on.
    StopTimer();
    if (!isLocalPlayers) return;
    const auto& face = PlayerCharacter::Traits().Sprite;
    if (face) Icon->texture = face;
    nameText->SetText(PlayerCharacter::Name());
}

void AvatarInfo::FillInfo(const std::string& nickname, int balance, int avatarIndex) {
    ChangeAvatar(avatarIndex);
    nameText->SetText(nickname);
    SetCredits(balance);
    SetActiveAvatarButton(false);
}

void AvatarInfo::ResetInfo() {
    nameText->SetText({"Casino", "NickName"});
    creditsText->SetText("$ -");
    SetActiveAvatarButton(true);
    HideReady();
    ToggleGoldRim(false);
    ChangeAvatar(1);
}

void AvatarInfo::ChangeAvatar(int index) {
    isLocalPlayers = false;
    // Negative indexes count as 0, so -1 loads the picture "0.png".
    Icon->texture = Engine::Texture::Load("ui/people/" + std::to_string(std::max(index, 0)) + ".png");
}

void AvatarInfo::SetActiveAvatarButton(bool value) const {
    if (avatarButton) avatarButton->SetInteractable(value);
}

void AvatarInfo::SetCredits(int balance) const { creditsText->SetText(Engine::FormatDollars(balance)); }

void AvatarInfo::StartTimer(float seconds) {
    totalTime = seconds;
    StartTimer();
}

// OnFrame divides by totalTime, which is 0 at first, so the other StartTimer has to give a length
// above zero before this one is used.
void AvatarInfo::StartTimer() {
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
    // Each frame takes off its share of the whole: of 10 seconds, a frame of 0.05 seconds takes
    // 0.005. Unscaled time keeps the wait independent of the game's time scale.
    timeRim->fillAmount -= Engine::Time::UnscaledDelta() / totalTime;
    // StopTimer also sets the rim to exactly 0, as the last step usually goes below it.
    if (timeRim->fillAmount <= 0) StopTimer();
}

}  // namespace Casino
