#pragma once

namespace Engine {
class Image;
}
namespace Trekmont::InventorySystem {
struct ItemInfo;
}

namespace Trekmont::UISystem {

/// Makes a picture show an item.
void ShowIcon(Engine::Image& image, const InventorySystem::ItemInfo& item);

}  // namespace Trekmont::UISystem
