#include "legacy/Game/Player/PlayerCharacter.h"

#include <cmath>

#include "engine/storage/Preferences.h"
#include "framework/Movement/IMotionController.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void PlayerCharacter::Choose(int index, const std::string& name) {
    constexpr int MostMoney = 50'000;
    Engine::Preferences::SetString(NamePreference, name);
    Engine::Preferences::Save();
    const bool isNew = !IsChosen();
    chosen = index;
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    const bool hasLived = profile.wonMoney > 0 || profile.spentMoney < 0;  // in a game from before one was asked
    if (!isNew || hasLived) return;
    profile.Change(static_cast<int>(Traits().money * MostMoney), Velmora::Game::MoneyPurpose::Savings, false);
}

const CharacterUI& PlayerCharacter::Traits() {
    static const CharacterUI everybody;
    const auto& characters = GameSettings::Instance->characters;
    const auto index = static_cast<std::size_t>(Instance ? Instance->chosen : -1);
    return index < characters.size() ? characters[index] : everybody;
}

/// The player may appear later than this, and anew.
void PlayerCharacter::OnFrame() {
    constexpr float Slowest = 0.9f, Fastest = 1.15f;
    if (auto* player = Trekmont::Player::LocalPlayer()) {
        player->GetModule<Trekmont::IMotionController>()->SetVelocityMod(std::lerp(Slowest, Fastest, Traits().speed));
    }
}

}  // namespace Hollwick
