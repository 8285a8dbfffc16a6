#include "framework/UISystem/MoneyUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/_Core/IPlayerProfile.h"

namespace Trekmont::UISystem {

void MoneyUI::OnInterfaceUpdate() {
    const double money = IPlayerProfile::Current->Money();
    if (money == shown) return;
    shown = money;
    Owner().Get<Engine::Label>()->SetText(Engine::FormatDollars(money));
}

}  // namespace Trekmont::UISystem
