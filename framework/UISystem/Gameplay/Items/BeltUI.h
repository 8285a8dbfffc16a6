#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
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

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    Engine::Ref<WieldableSystem::WieldableInventorySelectionHandler> m_Selection;
};

}  // namespace Trekmont::UISystem
