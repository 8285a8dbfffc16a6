/*
 * Sells the product picked in the ring menu. The menu reports an index into products; BuyItem
 * checks the money, closes the menu, takes the price and drops the item at the spawn point.
 * Opening and buying are both reported as events.
 */
#include "legacy/Game/Automat/Automat.h"

#include <string>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Devices/RadialMenu.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void Automat::OnStart() {
    Device::OnStart();
    automatWheelUI->OnChosen.Add(this, &Automat::BuyItem);
}

void Automat::OnOpened() { Velmora::GAZumo::SendEvent("AutomatOpen"); }

void Automat::BuyItem(int itemID) {
    // An index outside products throws here, before money is touched.
    const auto& [price, item] = products.at(static_cast<std::size_t>(itemID));
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    // A choice that arrives when the machine is no longer open buys nothing.
    if (!IsOpen()) return;
    if (profile.money <= price) return Velmora::Game::PlayerDatabase::RefuseForMoney();
    Close();
    profile.UpdatePocketMoneyCount(-price, true);
    Velmora::GAZumo::SendEvent("Item" + std::to_string(itemID) + "Buy");
    constexpr float Flap = 0.15f;  // half its width: leftover items don't pile up in one spot
    // The shift runs along the spawn point's own x axis, so it follows the machine's rotation.
    const float aside = Engine::Random::Range(-Flap, Flap);
    item->Make(spawvPosition->PointToWorld({aside, 0, 0}), spawvPosition->Rotation());
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"Vending", "Enjoyed"}, false);
}

}  // namespace Hollwick
