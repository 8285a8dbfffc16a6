/*
 * Fills one row of the cart list from a cart line; Icon looks the picture up in the catalogue at
 * each call.
 */
#include "store/UI/Shop/ItemShopCartContentItem.h"

#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/ScriptableObjects/Picture.h"
#include "store/UI/Shop/CartItem.h"

namespace Velmora::Game::PC {

void ItemShopCartContentItem::Show(const CartItem& item, bool isSelected) {
    item.Icon().ShowIn(*icon);
    unitText->SetText(std::to_string(item.count));
    button->SetSelected(isSelected);
}

}  // namespace Velmora::Game::PC
