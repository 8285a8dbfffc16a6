#pragma once

#include "framework/Wieldables/Firearms/FirearmAmmoBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Never runs out, like a cork on a string.
class FirearmInfiniteAmmo : public FirearmAmmoBehaviour {
public:
    int GetAmmoCount() const override { return 1000; }
    int RemoveAmmo(int amount) override { return amount; }
    int AddAmmo(int amount) override { return amount; }
};

}  // namespace Trekmont::WieldableSystem
