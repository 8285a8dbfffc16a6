#pragma once

#include "legacy/Game/Home/StorageController.h"

namespace Engine {
class Collider;
}

namespace Hollwick {

/// The back of one of the player's cars.
class CarStorageController : public StorageController {
public:
    /// Roof and rear window. They take furniture too; with empty hands, the player uses the car instead.
    Engine::Ref<Engine::Collider> loadedOver;

    void OnFrame() override;

protected:
    std::vector<int>& ItemIds() const override;
};

}  // namespace Hollwick
