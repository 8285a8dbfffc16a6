/*
 * Shows what a storage holds and hands out the piece that is tapped. OpenFor stores the reference
 * first, since filling the slots reads it, and opens the page last. Slot i stands for item i of
 * the storage, and its button passes that index to CarryItem.
 */
#include "legacy/Game/Home/HWK_StorageUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Home/StorageController.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void HWK_StorageUI::OnWake() {
    Instance = this;
    for (std::size_t i = 0; i < contentEmpySlots.size(); ++i)
        contentEmpySlots[i].button->OnClick.Add(this, [this, i] { CarryItem(i); });
}

void HWK_StorageUI::OpenFor(StorageController& opened) {
    storageController = opened;
    LoadFurnitureItems();
    Open();
}

void HWK_StorageUI::LoadFurnitureItems() {
    const auto& items = storageController->Items();
    for (std::size_t i = 0; i < contentEmpySlots.size(); ++i) {
        const auto& [button, icon] = contentEmpySlots[i];
        // With 3 items, room for 8 and 10 slots, the first 3 look up a piece, the next 5 stay
        // visible but can't be pressed, and the last 2 are hidden.
        const auto* piece =
            i < items.size() ? GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(items[i]) : nullptr;
        button->Owner().SetActive(i < storageController->carStorageMaxCount);
        button->SetInteractable(piece && piece->prefab);
        icon->Owner().SetActive(piece);
        if (piece) piece->sprite.ShowIn(*icon);
    }
    backPackSizeText->SetText(std::to_string(items.size()) + " / " +
                              std::to_string(storageController->carStorageMaxCount));
    backpackSizeWeight->fillAmount =
        static_cast<float>(items.size()) / static_cast<float>(storageController->carStorageMaxCount);
}

void HWK_StorageUI::CarryItem(std::size_t index) {
    // The id must be read before the removal, after which the same index means the next piece or
    // none.
    const int furnitureID = storageController->Items().at(index);
    Close();
    storageController->RemoveFromStorage(index);
    HouseFurniturePortable::HandOut(furnitureID);
}

}  // namespace Hollwick
