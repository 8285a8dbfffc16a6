#pragma once

#include "framework/Wieldables/Firearms/FirearmBasicReloader.h"

namespace Trekmont::WieldableSystem {

/// An empty magazine takes longer: it is opened first, whether there is anything to put into it or not.
class FirearmStandardReloader : public FirearmBasicReloader {
public:
    float m_EmptyReloadDuration = 3;
    Sounds m_EmptyReloadSounds;

protected:
    Engine::Sequence Reload() override;
    bool LooksFirst() const override { return IsMagazineEmpty(); }

private:
    Engine::Sequence ReloadEmpty();
};

}  // namespace Trekmont::WieldableSystem
