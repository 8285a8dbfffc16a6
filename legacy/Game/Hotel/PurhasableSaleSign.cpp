#include "legacy/Game/Hotel/PurhasableSaleSign.h"

#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

bool PurhasableSaleSign::TryPurchase() const {
    return Velmora::Game::PlayerDatabase::Instance()->TryBuy(buyPrice, true);
}

void PurhasableSaleSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (TryPurchase()) OnPurchased();
}

}  // namespace Hollwick::Motel
