#pragma once

#include "legacy/Game/Home/StorageController.h"

namespace Hollwick {

/// The back of one of the player's cars.
class CarStorageController : public StorageController {
protected:
    std::vector<int>& ItemIds() const override;
};

}  // namespace Hollwick
