#pragma once

namespace Engine {
class Image;
}
namespace Trekmont::InventorySystem {
class Item;
struct ItemInfo;
}  // namespace Trekmont::InventorySystem

namespace Trekmont::UISystem {

/// Makes a picture show an item.
void ShowIcon(Engine::Image& image, const InventorySystem::ItemInfo& item);
void ShowIcon(Engine::Image& image, const InventorySystem::Item& item);

}  // namespace Trekmont::UISystem
