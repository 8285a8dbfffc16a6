/*
 * Keeps the labels for money, gems and level in step with the player's profile. ShowBalances
 * writes the state without animation, when the display is enabled, a game is loaded or the
 * language changes. Single changes arrive as events: money and gems go through ShowChange, which
 * colours and swells the label, and skill points send up a bubble. A complaint is remembered in
 * reason until the next bubble takes it.
 */
#include "store/UI/TopInfo/BaseTopInfoUI.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/Game/Customer/CustomerOpinion.h"
#include "store/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Caption.h"

namespace Velmora::UI::TopUI {

using Engine::Label;
using Engine::Theme;
using Engine::Tween;
using Engine::Vec2;
using Engine::Vec3;
using Game::PlayerDatabase;

void BaseTopInfoUI::OnEnable() {
    auto* profile = PlayerDatabase::Instance();
    // Without a profile nothing is subscribed, so the display stays as it is until it is enabled
    // again.
    if (!profile) return;
    WhileEnabled(Game::CustomerOpinion::OnComplaint, [this](const char* entry) { reason = {"DayReport", entry}; });
    WhileEnabled(PlayerDatabase::AddedNewSkillPoint, this, &BaseTopInfoUI::AddedNewSkillPoint);
    WhileEnabled(profile->UpdatedPocketMoneyEvent, this, &BaseTopInfoUI::UpdatePriceText);
    WhileEnabled(profile->UpdatedGemEvent, this, &BaseTopInfoUI::UpdateGemText);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &BaseTopInfoUI::ShowBalances);
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { ShowBalances(); });
    ShowBalances();
}

void BaseTopInfoUI::ShowBalances() {
    UpdateLevelText();
    const auto* profile = PlayerDatabase::Instance();
    priceText->SetText(writeMoney(profile->money.Whole()));
    priceText->colour = RestingColour(*priceText);
    if (totalGemText) totalGemText->SetText(Engine::FormatMoney(profile->gem));
}

void BaseTopInfoUI::UpdatePriceText(bool, int value) {
    ShowChange(*priceText, writeMoney(PlayerDatabase::Instance()->money.Whole()), value);
}
void BaseTopInfoUI::UpdateGemText(bool, int value) {
    if (totalGemText) ShowChange(*totalGemText, Engine::FormatMoney(PlayerDatabase::Instance()->gem), value);
}

void BaseTopInfoUI::ShowChange(Label& label, const std::string& balance, int change) {
    auto& object = label.Owner();
    // A change of 0 counts as a gain. The colour lasts until the swelling ends, when RestingColour
    // takes over.
    label.colour = change < 0 ? loseColor : winColor;
    Tween::KillAll(object);
    // The tween just stopped may have left the label at any size.
    object.SetLocalScale(1);
    label.SetText(balance);
    constexpr float TowardsCoin = 0.3f;  // there is less room on that side
    const bool isMirrored = Engine::Localisation::Selected().rightToLeft;
    // The pivot divides the growth: of 10 units, 3 go towards the coin and 7 to the other side.
    // Right-to-left languages have the coin on the other side, hence 0.7.
    object.Get<Engine::Rect>()->pivot.x = isMirrored ? 1 - TowardsCoin : TowardsCoin;
    constexpr float Swells = 0.25f, Room = 10;  // for a long number: the growth of both sides together
    // Measured after the new text is set. Up to a width of 40 the label grows by the full quarter;
    // at 200 it is 10 / 200 = 0.05. The lower limit of 1 avoids a division by zero for an empty
    // text.
    const float swell = std::min(Swells, Room / std::max(label.PreferredSize().x, 1.0f));
    Tween::Punch(object, Vec3(swell), 1.25f).OnComplete([this, &label] {
        label.colour = RestingColour(label);
        label.Owner().SetLocalScale(1);
    });
}

/// Debts remain red.
Engine::Colour BaseTopInfoUI::RestingColour(const Label& label) const {
    // Compares addresses, because ShowChange serves both labels and gems have no debts.
    const bool isInDebt = &label == priceText.Get() && PlayerDatabase::Instance()->money < 0;
    return Theme::GetColour(isInDebt ? "dangerOnDark" : "money");
}

void BaseTopInfoUI::AddedNewSkillPoint(int value) {
    UpdateLevelText();
    ShowSkillPointAnimaation(value);
}

// The bar shows the share of the level's points: 30 of 120 fill it to 0.25. Without settings,
// BeyondTheTable serves as the divisor.
void BaseTopInfoUI::UpdateLevelText() {
    if (!levelText) return;
    const auto* profile = PlayerDatabase::Instance();
    levelText->SetText(Caption::Level(profile->level));
    using Game::Settings::GameSettings;
    const auto& settings = GameSettings::Instance;
    const int needed = settings ? settings->SkillPointsFrom(profile->level) : GameSettings::BeyondTheTable;
    levelFillImage->fillAmount = static_cast<float>(profile->skillPoint) / static_cast<float>(needed);
}

void BaseTopInfoUI::ShowSkillPointAnimaation(int value) {
    // The check for an empty list also protects the index and the remainder below.
    if (value == 0 || addedSkillPointAnimTexts.empty()) return;
    auto& label = *addedSkillPointAnimTexts[currentAnimTextIndex];
    // Moves on at once, so that changes in quick succession get a bubble each: with three bubbles
    // 0, 1, 2, then 0 again.
    currentAnimTextIndex = (currentAnimTextIndex + 1) % addedSkillPointAnimTexts.size();
    label.colour = value < 0 ? nergativeXpColor : pozitiveXpColor;
    label.SetText((value > 0 ? "+" : "") + std::to_string(value) + " XP");

    auto& bubble = *label.Owner().Parent();
    auto& why = *bubble.Find("reason");
    why.SetActive(!reason.IsEmpty());
    // Taking the reason also empties it, so the next change doesn't repeat an old complaint. The
    // visibility above has to be decided first.
    why.Get<Label>()->SetText(std::exchange(reason, {}));
    auto& place = *bubble.Get<Engine::Rect>();
    auto& group = *bubble.Get<Engine::CanvasGroup>();
    Tween::KillAll(bubble);  // or the last animation would hide it too early
    // The previous run left the bubble aside, transparent and inactive, so its whole starting
    // state is set again.
    place.anchoredPosition = Vec2(33, -5);
    bubble.SetLocalScale(0);
    group.alpha = 1;
    bubble.SetActive(true);

    const auto move = [&](int axis, float to, float seconds) {
        return Tween::Value(
            bubble, [&place, axis] { return place.anchoredPosition[axis]; },
            [&place, axis](float value) { place.anchoredPosition[axis] = value; }, to, seconds);
    };
    constexpr float Rises = 0.3f, Stays = 0.5f, Leaves = 0.5f, Aside = 310;
    Tween::Scale(bubble, Vec3(1.5f), Rises);
    move(1, yPosMoveValue, Rises).Then(move(0, Aside, Leaves).SetDelay(Stays));
    // Waits 0.3 + 0.5 = 0.8 seconds, so the bubble fades while it moves aside, and is switched off
    // after 1.3 seconds.
    Tween::Value(
        bubble, [&group] { return group.alpha; }, [&group](float alpha) { group.alpha = alpha; }, 0, Leaves)
        .SetDelay(Rises + Stays)
        .OnComplete([&bubble] { bubble.SetActive(false); });
}

}  // namespace Velmora::UI::TopUI
