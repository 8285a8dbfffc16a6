#pragma once

#include "framework/Wieldables/Firearms/FirearmRecoilBehaviour.h"

namespace Trekmont::WieldableSystem {

/// The same for every shot.
class FirearmBasicRecoil : public FirearmRecoilBehaviour {
public:
    float m_RecoilForce = 1;

    float RecoilForce() const override { return m_RecoilForce; }
};

}  // namespace Trekmont::WieldableSystem
