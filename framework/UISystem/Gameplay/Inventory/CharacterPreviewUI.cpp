/*
 * Dresses a model in what the player wears and photographs it for the inventory page. An
 * inspection switches the model on and its end switches it off. The start of one, or an inventory
 * change during it, leads to Dress, which sets the clothes and marks a picture as due. OnLateFrame
 * then takes it, so several requests before it cost one photograph.
 */
#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewUI.h"

#include <utility>

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "framework/Body/BodyClothing.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont::UISystem {

void CharacterPreviewUI::OnAttachment() {
    m_InventoryInspectManager = GetModule<IInventoryInspectManager>();
    m_InventoryInspectManager->onInspectStarted.Add(this, &CharacterPreviewUI::OnInspectionStarted);
    m_InventoryInspectManager->onInspectEnded.Add(this, &CharacterPreviewUI::OnInspectionEnded);
    PlayerInventory()->onInventoryChanged.Add(this, &CharacterPreviewUI::OnClothingSlotChanged);
}

void CharacterPreviewUI::OnInspectionStarted() {
    m_BodyClothing->Owner().SetActive(true);
    Dress();
}

void CharacterPreviewUI::OnInspectionEnded() { m_BodyClothing->Owner().SetActive(false); }

void CharacterPreviewUI::OnClothingSlotChanged() {
    // Changes while the page is closed can be skipped, because the next opening dresses the model
    // from scratch.
    if (m_InventoryInspectManager->InventoryOpen()) Dress();
}

void CharacterPreviewUI::Dress() {
    m_BodyClothing->HideAllClothing();
    // Everything is hidden first, or clothes taken off since would stay on. Only the first slot of
    // a container counts, and it has to exist.
    for (const auto& [name, otherwise] : m_Places) {
        const auto& worn = (*PlayerInventory()->GetContainerWithName(name))[0].Item();
        m_BodyClothing->ShowClothing(worn ? worn->Id() : otherwise);
    }
    TakePicture();
}

/// Once everything has its place and its pose.
void CharacterPreviewUI::OnLateFrame() {
    if (!std::exchange(isDue, false)) return;
    constexpr float PixelsPerUnit = 2;  // enough for smooth edges on small and large screens
    // A layout of 200 by 300 gives a picture of 400 by 600 pixels.
    const Engine::Vec2 size = m_Picture->Owner().Get<Engine::Rect>()->LayoutSize() * PixelsPerUnit;
    m_Picture->texture = Engine::Renderer::Photograph(*m_Camera, Engine::RoundToInt(size.x), Engine::RoundToInt(size.y),
                                                      Engine::Lighting::Studio());
}

}  // namespace Trekmont::UISystem
