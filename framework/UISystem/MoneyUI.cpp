/*
 * Reads the player's money on each interface update and rewrites the label only when the whole
 * amount has changed.
 */
#include "framework/UISystem/MoneyUI.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/_Core/IPlayerProfile.h"

namespace Trekmont::UISystem {

void MoneyUI::OnInterfaceUpdate() {
    const double money = std::floor(IPlayerProfile::Current->Money());  // never more than he can spend
    // shown begins at -1, so a balance of 0 is written too.
    if (money == shown) return;
    shown = money;
    Owner().Get<Engine::Label>()->SetText(Engine::FormatDollars(money));
}

}  // namespace Trekmont::UISystem
