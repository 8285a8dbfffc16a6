/*
 * Runs the buttons that open and close the inventory, and reports what the pointer is over. A
 * refused close is remembered in isClosing and tried again in every interface update until it
 * succeeds or the inventory is no longer open. While it is open, the same update passes on pointer
 * movement together with the slot beneath.
 */
#include "framework/UISystem/Gameplay/Inventory/PlayerUIInventoryInput.h"

#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Widgets.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

void PlayerUIInventoryInput::OnAttachment() {
    m_InventoryInspector = GetModule<IInventoryInspectManager>();
    open->OnClick.Add(this, &PlayerUIInventoryInput::ActiveInventorySystem);
    close->OnClick.Add(this, &PlayerUIInventoryInput::CloseInventorySystem);
    // While hidden, it doesn't take the key press that opens the page.
    const auto showClose = [this](bool shown) { close->Owner().SetActive(shown); };
    m_InventoryInspector->onInspectStarted.Add(this, [showClose](auto) { showClose(true); });
    m_InventoryInspector->onInspectEnded.Add(this, [showClose] { showClose(false); });
    // The events tell only of changes, so the button's first state is set here.
    showClose(m_InventoryInspector->InventoryOpen());
}

void PlayerUIInventoryInput::ActiveInventorySystem() {
    m_InventoryInspector->TryInspect(InventoryInspectState::Default);
}

void PlayerUIInventoryInput::CloseInventorySystem() {
    isClosing = m_InventoryInspector->InventoryOpen() && !m_InventoryInspector->TryStopInspecting(false);
}

void PlayerUIInventoryInput::OnInterfaceUpdate() {
    if (isClosing) CloseInventorySystem();
    if (m_InventoryInspector->InventoryOpen()) UpdatePointerPosition(Engine::Input::Pointers()[0].position);
}

bool PlayerUIInventoryInput::UpdatePointerPosition(Engine::Vec2 pointerPosition) {
    constexpr float Rest = 0.1f;
    // The position is stored even when this returns false, so the distance is that since the last
    // call, not since the last report.
    if (glm::distance(std::exchange(m_PointerPositionLastFrame, pointerPosition), pointerPosition) <= Rest)
        return false;
    auto* over = Engine::Pointing::Over();
    m_PointerMovedCallback({over, pointerPosition, over ? over->GetInParents<ItemSlotUI>() : nullptr});
    return true;
}

}  // namespace Trekmont::UISystem
