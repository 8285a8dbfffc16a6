/*
 * Copies an item's icon and colour to an image.
 */
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

#include "engine/ui/Graphic.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont::UISystem {

void ShowIcon(Engine::Image& image, const InventorySystem::ItemInfo& item) {
    image.icon = item.m_Icon;
    image.colour = item.m_IconColour;
}
void ShowIcon(Engine::Image& image, const InventorySystem::Item& item) {
    ShowIcon(image, item.Info());
    // Has to follow the call above, which sets the icon from Info(); the colour stays as given
    // there.
    image.icon = item.Icon();
}

}  // namespace Trekmont::UISystem
