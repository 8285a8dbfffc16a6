#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

class ItemActionUI;
class ItemSlotUI;

/// The buttons for what can be done with the chosen item. The actions stand below it, each with its button.
class ItemActionsUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_NotNeeded;  // says why a button is disabled; may be none

    void OnWake() override;
    void OnFrame() override;
    void UpdateEnabledActions(ItemSlotUI* slot);

private:
    void DisableUnneededActions();

    std::vector<Engine::Ref<ItemActionUI>> m_Actions;
    Engine::Ref<ItemSlotUI> m_ItemSlot;
};

}  // namespace Trekmont::UISystem
