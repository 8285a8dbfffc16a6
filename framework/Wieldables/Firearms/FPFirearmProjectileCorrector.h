#pragma once

#include "framework/Wieldables/Firearms/FPFirearmAmmoCorrector.h"

namespace Trekmont::WieldableSystem {

class FPFirearmCartridge;

/// For what holds one at a time, like the arrow on a bow.
class FPFirearmProjectileCorrector : public FPFirearmAmmoCorrector {
public:
    Engine::Ref<FPFirearmCartridge> m_FPCartridge;

protected:
    void ShowAmmo(int count) override;
};

}  // namespace Trekmont::WieldableSystem
