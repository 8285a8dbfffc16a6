#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

#include "engine/ui/Graphic.h"
#include "framework/Inventory/ItemInfo.h"

namespace Trekmont::UISystem {

void ShowIcon(Engine::Image& image, const InventorySystem::ItemInfo& item) {
    image.icon = item.m_Icon;
    image.colour = item.m_IconColour;
}

}  // namespace Trekmont::UISystem
