#pragma once

#include <vector>

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Box;
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

class StorageController;

/// The contents of a storage. A tap on a piece puts it into the player's hands.
class HWK_StorageUI : public TownPage {
public:
    inline static Engine::Ref<HWK_StorageUI> Instance;

    struct Slot {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::Image> icon;
    };
    std::vector<Slot> contentEmpySlots;  // enough for the largest storage
    Engine::Ref<Engine::Label> backPackSizeText;
    Engine::Ref<Engine::Box> backpackSizeWeight;

    void OpenFor(StorageController& storage);

    void OnWake() override;

private:
    void LoadFurnitureItems();
    void CarryItem(std::size_t index);

    Engine::Ref<StorageController> storageController;
};

}  // namespace Hollwick
