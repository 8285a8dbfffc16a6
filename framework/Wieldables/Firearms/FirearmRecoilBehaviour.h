#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

/// How hard a firearm shoots and kicks: a lighter barrel or a stronger string.
class FirearmRecoilBehaviour : public FirearmAttachmentBehaviour {
public:
    float m_RecoilForce = 1;

    void OnEnable() override;
};

}  // namespace Trekmont::WieldableSystem
