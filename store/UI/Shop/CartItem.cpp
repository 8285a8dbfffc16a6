/*
 * Turns a cart line's id into its catalogue entry on each call rather than storing it, so picture
 * and gem price follow later changes to the entry.
 */
#include "store/UI/Shop/CartItem.h"

#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game::PC {

const Data::Products::ProductData& CartItem::ProductData() const {
    return *ContainerManager::Instance->baseProductsScriptableObjects->GetProductDataBySpecialId(specialId);
}
const Data::Furnitures::FurnitureData& CartItem::FurnitureData() const {
    return *ContainerManager::Instance->baseFurnituresScriptableObjects->GetFurnitureDataById(specialId);
}

const Data::Picture& CartItem::Icon() const {
    // isProduct alone decides; a line without it counts as furniture, whatever isFurniture says.
    return isProduct ? ProductData().marketIcon : FurnitureData().marketIcon;
}
int CartItem::GemPrice() const { return isProduct ? ProductData().gemPrice : FurnitureData().gemPrice; }

}  // namespace Velmora::Game::PC
