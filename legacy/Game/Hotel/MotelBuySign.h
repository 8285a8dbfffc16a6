#pragma once

#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/PurhasableSaleSign.h"

namespace Hollwick::Motel {

/// Sells the whole motel.
class MotelBuySign : public PurhasableSaleSign {
protected:
    void Purchase() override { motelManager->PurhaseMotel(); }
};

}  // namespace Hollwick::Motel
