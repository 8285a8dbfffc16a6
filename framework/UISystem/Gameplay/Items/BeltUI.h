#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/FillBarUI.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}
namespace Trekmont::InventorySystem {
class Item;
}
namespace Trekmont::WieldableSystem {
class WieldableInventorySelectionHandler;
}

namespace Trekmont::UISystem {

/// What hangs on the belt, one button each. A tap takes it into the hands, the next one puts it away.
class BeltUI : public PlayerUIBehaviour {
public:
    std::string m_ContainerName;
    std::vector<Engine::Ref<Engine::Button>> m_Slots;
    std::vector<FillBarUI> m_DurabilityBars;  // one for each

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void Tap(int slot);
    void ShowItem(int index, const InventorySystem::Item& item);

    Engine::Ref<WieldableSystem::WieldableInventorySelectionHandler> m_Selection;
    int m_Tapped = -1;    // last
    int m_TappedIn = -1;  // the frame
};

}  // namespace Trekmont::UISystem
