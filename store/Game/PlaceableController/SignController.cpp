#include "store/Game/PlaceableController/SignController.h"

#include "store/Game/PlaceableController/CargoBoxSign.h"
#include "store/Game/PlaceableController/PlaceableSignInfo.h"
#include "store/Game/PlaceableController/StorageBoxSign.h"

namespace Velmora::Game {

void SignController::SetSign(const ProductsInfo& product) {
    for (const auto& sign : placeableSignController) sign->SetProduct(product);
    for (const auto& sign : storageBoxSign) sign->SetSign(product);
    for (const auto& sign : cargoBoxSign) sign->SetSign(product);
}

}  // namespace Velmora::Game
