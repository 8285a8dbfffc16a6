/*
 * Ranks the player's shop among the neighbours by earnings and shows the result in a long list.
 * OpenUI rebuilds the ranking, hands the list its length and scrolls to the player. The rows are
 * filled by Fill, which reads the ranking by index. OnWake has to run first, as it gives the list
 * that callback.
 */
#include "store/UI/Computer/LeaderboardUI_HWK.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Theme.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Computer/LeaderboardUiEmptyslot.h"

namespace Velmora::Game::Computer::UI {
namespace {

/// The name on the shop's sign. The office in the town has none.
Engine::Wording PlayersShop() {
    const auto& shop = VelmoraController::Instance;
    const auto* sign = shop ? shop->officeSignCustomizeController.Get() : nullptr;
    if (sign && !sign->TabelaName.empty()) return sign->TabelaName;
    return {"Computer", "Your shop"};
}

}  // namespace

void LeaderboardUI_HWK::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
}

void LeaderboardUI_HWK::OpenUI() {
    ComputerWindowTab::OpenUI();
    LoadRows();
    // LoadRows has just added the player, so the search finds an entry and size() - 1 can't wrap
    // below zero. With five shops and the player third, 2 / 4 gives a scroll position of 0.5.
    const auto place = std::ranges::find(ranking, true, &Shop::isPlayer) - ranking.begin();
    const auto last = static_cast<float>(std::max<std::size_t>(ranking.size() - 1, 1));  // the player may be alone
    list->Owner().Get<Engine::ScrollArea>()->SetPosition(static_cast<float>(place) / last);
}

void LeaderboardUI_HWK::LoadRows() {
    // Starting from a fresh copy keeps the player from being added again whenever the window
    // opens.
    ranking = neighbours;
    ranking.push_back({PlayersShop(), PlayerDatabase::Instance()->EarnedMoney(), true});
    // Stable, so on equal earnings the neighbours keep their order and the player, added last,
    // comes after them.
    std::ranges::stable_sort(ranking, std::greater(), &Shop::earned);
    list->SetCount(ranking.size());
}

std::string LeaderboardUI_HWK::FormatTime(int totalMinutes) {
    // 3187 minutes are 2 days with 307 left over, which hold 5 full hours, and 3187 % 60 leaves 7:
    // "2d 5h 7m".
    constexpr int Hour = 60, Day = 24 * Hour;
    return std::to_string(totalMinutes / Day) + "d " + std::to_string(totalMinutes % Day / Hour) + "h " +
           std::to_string(totalMinutes % Hour) + "m";
}

void LeaderboardUI_HWK::Fill(Engine::SceneObject& row, int entry) {
    constexpr Engine::Colour Medals[] = {{1, 0.76f, 0.27f}, {0.78f, 0.80f, 0.84f}, {0.87f, 0.62f, 0.42f}};
    const auto& shop = ranking[static_cast<std::size_t>(entry)];
    auto& slot = *row.Get<LeaderboardUiEmptyslot>();
    slot.rankText->SetText(std::to_string(entry + 1));
    slot.nameText->SetText(shop.name);
    slot.priceText->SetText(Engine::FormatDollars(shop.earned));
    slot.isPlayerIcon->SetActive(shop.isPlayer);
    const auto state = shop.isPlayer ? Engine::ControlState::Selected : Engine::ControlState::Normal;
    row.Get<Engine::Box>()->style = Engine::Theme::GetBox(Engine::ControlStyle::Card, state);
    // Entries 0 to 2 have a medal; the test also keeps the index inside the array.
    slot.medal->style.fill = entry < 3 ? Medals[entry] : Engine::Theme::GetColour("surfaceSunken");
}

}  // namespace Velmora::Game::Computer::UI
