#pragma once

#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/PurhasableSaleSign.h"

namespace Hollwick::Motel {

/// Stands where the next room can be built.
class MotelRoomBuySign : public PurhasableSaleSign {
protected:
    void Purchase() override { motelManager->PurchaseNewMotelRoom(); }
};

}  // namespace Hollwick::Motel
