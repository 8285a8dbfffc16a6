/*
 * Gives a display its stock when a new game starts. For each slot it gathers the starting brand's
 * products that suit display and slot, then picks one of them and a count by a number derived from
 * the seed. No random source is used, so the same seed, slots and catalogue give the same goods.
 */
#include "store/Game/PlaceableController/StartingGoods.h"

#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game {
namespace {

using Data::Products::ProductData;

bool Suits(const ProductData& product, const PlaceableAreaController& display, const PlaceableInteractInfo& slot) {
    if (product.productsBrandsData.name != PlayerDatabase::StartingBrand) return false;
    if (display.Is(PlaceableType::StorageBox)) return true;
    if (display.Is(PlaceableType::Mannequin)) {
        return product.personType == display.placeableAreaPropertyData.placeablePersonType &&
               product.productsLocation == slot.productsLocation;
    }
    if (!display.Is(PlaceableType::Shelf)) return product.productsLocation == slot.productsLocation;
    const bool isSmall = product.productsLocation == ProductsLocation::Regular;  // socks and the like don't hang
    // Relies on the order of ProductsLocation: values before Shoes suit a shelf slot with or
    // without a pose.
    return product.productsLocation < ProductsLocation::Shoes || (isSmall && !slot.hasPose);
}

}  // namespace

void StartingGoods::OnStart() {
    const auto* levels = Trekmont::LevelManager::Instance();
    if (levels && levels->IsContinuing()) return;
    const auto* display = Owner().Get<PlaceableAreaController>();
    if (!display || !ContainerManager::Instance) return;
    int number = seed * 7;
    for (const auto& slot : display->placeableInteractInfoList) {
        std::vector<std::string> suitable;
        for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList)
            if (Suits(entry->productData, *display, *slot)) suitable.push_back(entry->productData.specialId);
        // Such a slot is left as it is and doesn't advance the number.
        if (suitable.empty()) continue;
        number += 3;
        const int room = slot->PlaceableAreaCapacity();
        // Takes away at most half the room. With seed 1 the first slot filled has number 10: room
        // for 6 gives 6 - 10 % 4 = 4, room for 8 gives 8 - 10 % 5 = 8.
        const int count = room - number % (room / 2 + 1);
        slot->LoadMembers({suitable[static_cast<std::size_t>(number) % suitable.size()], count, false});
    }
}

}  // namespace Velmora::Game
