/*
 * Keeps a row of buttons in step with the belt container and lets a tap choose what the hands
 * hold. Button, durability bar and container slot share one index. Taps go to the selection
 * handler, while OnInterfaceUpdate reads container and selection afresh, so a change made
 * elsewhere shows up by itself.
 */
#include "framework/UISystem/Gameplay/Items/BeltUI.h"

#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Widgets.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/WieldableInventorySelectionHandler.h"

namespace Trekmont::UISystem {

void BeltUI::OnAttachment() {
    m_Selection = Player()->Object().Get<WieldableSystem::WieldableInventorySelectionHandler>();
    for (int i = 0; i < static_cast<int>(m_Slots.size()); ++i)
        m_Slots[static_cast<std::size_t>(i)]->OnClick.Add(this, [this, i] { Tap(i); });
}

/// Several keys of one frame come in the order of the slots, not in that of the fingers.
void BeltUI::Tap(int slot) {
    const auto keyOf = [this](int i) { return m_Slots[static_cast<std::size_t>(i)]->key; };
    const int now = Engine::Time::FrameCount();
    const bool isOneOfSeveral = std::exchange(m_TappedIn, now) == now;
    // Of several taps in a frame, the key released last wins: if 1 went up after 3, the call for 3
    // leaves m_Tapped at 1 and selects that. The first test also keeps keyOf from the initial -1.
    if (!isOneOfSeveral || Engine::Input::WentUpAfter(keyOf(slot), keyOf(m_Tapped))) m_Tapped = slot;
    const bool holdsIt = m_Selection->SelectedIndex() == slot && !m_Selection->HasEmptyHands();
    // Only the first tap of a frame can empty the hands.
    if (holdsIt && !isOneOfSeveral) m_Selection->EmptyHands(1);
    else m_Selection->SelectAtIndex(m_Tapped, 1);
}

void BeltUI::OnInterfaceUpdate() {
    const auto belt = PlayerInventory()->GetContainerWithName(m_ContainerName);
    for (int i = 0; i < static_cast<int>(m_Slots.size()); ++i) {
        auto& slot = *m_Slots[static_cast<std::size_t>(i)];
        // A button beyond the belt's last slot counts as empty and is hidden.
        const auto item = i < belt->Count() ? (*belt)[i].Item() : nullptr;
        slot.Owner().SetActive(item != nullptr);
        if (item) ShowItem(i, *item);
        slot.SetSelected(m_Selection->SelectedIndex() == i && !m_Selection->HasEmptyHands());
    }
}

void BeltUI::ShowItem(int index, const InventorySystem::Item& item) {
    constexpr float Whole = 100;
    m_Slots[static_cast<std::size_t>(index)]->SetIcon(item.Icon());
    auto& bar = m_DurabilityBars[static_cast<std::size_t>(index)];
    const auto* durability = item.GetProperty("Durability");
    bar.SetActive(durability != nullptr);
    // A durability of 45 fills 0.45 of the bar.
    if (durability) bar.SetFillAmount(Engine::Clamp01(durability->Float() / Whole));
}

}  // namespace Trekmont::UISystem
