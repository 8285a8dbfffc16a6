#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/WheelUI.h"

namespace Trekmont::UISystem {

class ItemInspectorUI;
class WheelSlotUI;

/// What hangs on the belt, in a circle, to take something into the hands.
class ItemWheelUI : public WheelUI {
public:
    std::string m_ContainerName;
    std::vector<Engine::Ref<WheelSlotUI>> m_WheelSlots;
    Engine::Ref<ItemInspectorUI> m_Texts;

protected:
    int SlotCount() const override { return static_cast<int>(m_WheelSlots.size()); }
    int OnOpened() override;
    void OnHighlighted(int slot) override;
    void OnClosed(int chosen) override;

private:
    void ShowOwnItems();

    int m_LastSelectedSlot = None;
};

}  // namespace Trekmont::UISystem
