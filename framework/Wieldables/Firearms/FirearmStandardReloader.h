#pragma once

#include "framework/Wieldables/Firearms/FirearmBasicReloader.h"
#include "framework/Wieldables/WieldableEffectBehaviour.h"

namespace Trekmont::WieldableSystem {

/// An empty magazine takes longer: it is opened first, whether there is anything to put into it or not.
class FirearmStandardReloader : public FirearmBasicReloader {
public:
    float m_EmptyReloadDuration = 3;
    Sounds m_EmptyReloadSounds;
    Engine::Ref<WieldableEffectBehaviour> m_EmptyReloadEffect;  // the old magazine falls
    TMQEventReference m_EmptyReloadEvent = "On Empty Reload";

protected:
    Engine::Sequence Reload() override;
    bool LooksFirst() const override { return IsMagazineEmpty(); }

private:
    Engine::Sequence ReloadEmpty();
};

}  // namespace Trekmont::WieldableSystem
