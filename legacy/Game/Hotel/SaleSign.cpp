/*
 * Using the sign tries to take the price, and OnPurchased is raised only if that succeeds.
 */
#include "legacy/Game/Hotel/SaleSign.h"

#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

void SaleSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (Velmora::Game::PlayerDatabase::Instance()->TryBuy(buyPrice, true)) OnPurchased();
}

}  // namespace Hollwick::Motel
