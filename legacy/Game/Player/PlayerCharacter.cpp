/*
 * Keeps the numbers of the chosen character and partner, and turns them into effects: starting
 * money, walking speed and the money the partner brings home. The numbers are indexes into the
 * lists of GameSettings and go into the saved game, while the name is kept in the device's
 * preferences. Traits and Wife look the entries up anew at each call and cope with numbers that
 * fit no entry.
 */
#include "legacy/Game/Player/PlayerCharacter.h"

#include <cmath>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/text/NumberFormat.h"
#include "framework/Movement/IMotionController.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/WifeControl.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void PlayerCharacter::Choose(int index, const std::string& name) {
    constexpr int MostMoney = 50'000;
    Engine::Preferences::SetString(NamePreference, name);
    Engine::Preferences::Save();
    // Must be read before chosen is set, or the starting money would never be paid.
    const bool isNew = !IsChosen();
    chosen = index;
    OnChosen();
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    const bool hasLived = profile.wonMoney > 0 || profile.spentMoney < 0;  // an old game, without this choice
    if (!isNew || hasLived) return;
    // A money value of 0.5 gives 25,000; fractions of a dollar are cut off.
    profile.Change(static_cast<int>(Traits().money * MostMoney), Velmora::Game::MoneyPurpose::Savings, false);
}

Engine::Wording PlayerCharacter::Name() {
    return Engine::Wording([] { return Engine::Preferences::GetString(NamePreference); });
}

const CharacterUI& PlayerCharacter::Traits() {
    static const CharacterUI everybody;
    const auto& characters = GameSettings::Instance->characters;
    // Without an instance or a choice, -1 becomes the largest size_t, which fails the single check
    // below, so the average abilities are returned.
    const auto index = static_cast<std::size_t>(Instance ? Instance->chosen : -1);
    return index < characters.size() ? characters[index] : everybody;
}

const WifeUI* PlayerCharacter::Wife() const {
    const auto& all = GameSettings::Instance->wifeAvatarsListByWifeIndex;
    return wife >= 0 && static_cast<std::size_t>(wife) < all.size() ? &all[static_cast<std::size_t>(wife)] : nullptr;
}

void PlayerCharacter::OnEnable() {
    WhileEnabled(Velmora::EventManager::updateWifeStatus, this, &PlayerCharacter::GetHouseholdMoney);
}

void PlayerCharacter::GetHouseholdMoney() {
    const auto& settings = *GameSettings::Instance;
    const auto* wife = Wife();
    if (!wife) return;
    const int brought = Engine::Random::RangeInclusive(settings.wifeAddMoneyDailyMin, settings.wifeAddMoneyDailyMax);
    Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(brought, false);
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"PlayerTable", "Brought home", {wife->name, Engine::FormatDollars(brought)}}, false);
}

Engine::ValueList PlayerCharacter::SaveMembers() {
    const auto& along = WifeControl::Along;
    return {chosen, wife, along ? Engine::Value(along->Owner().Position()) : Engine::Value()};
}

void PlayerCharacter::LoadMembers(const Engine::ValueList& members) {
    chosen = members.at(0).As<int>();
    // A save with only one value counts as living alone, not as never asked, so the question isn't
    // opened for it.
    wife = members.size() > 1 ? members[1].As<int>() : Nobody;
    // Needs wife to be loaded already, since Wife() reads it to find the prefab.
    if (members.size() > 2 && !members[2].IsNone() && Wife())
        Wife()->prefab->Make(members[2].As<Engine::Vec3>()).Get<WifeControl>()->ComeAlong();
}

/// The player may be created later, or replaced.
void PlayerCharacter::OnFrame() {
    // The average speed of 0.5 gives 1.025.
    constexpr float Slowest = 0.9f, Fastest = 1.15f;
    if (auto* player = Trekmont::Player::LocalPlayer()) {
        player->Module<Trekmont::IMotionController>().SetVelocityMod(std::lerp(Slowest, Fastest, Traits().speed));
    }
}

}  // namespace Hollwick
