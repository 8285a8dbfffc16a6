/*
 * Decides from the player's money which chips can be used, taking the chip at index n as worth 10
 * to the power n.
 */
#include "casino-kits/blackjack/UIChipsPanel.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino::Kit {

void UIChipsPanel::RefreshChips() {
    constexpr int Most = 4;
    const double money = Velmora::Game::PlayerDatabase::Instance()->money;
    const auto count = static_cast<int>(chips.size());
    // With 12345 and enough chips this reaches 5, so indices 1 to 4 are shown: 10 to 10000.
    int payable = 0;
    while (payable < count && std::pow(10, payable) <= money) ++payable;
    for (int id = 0; id < count; ++id)
        chips[static_cast<std::size_t>(id)]->Owner().SetActive(id < payable && id >= payable - Most);
}

}  // namespace Casino::Kit
