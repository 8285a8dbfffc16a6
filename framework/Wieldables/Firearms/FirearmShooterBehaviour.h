#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

/// What comes out of a firearm, once its rounds are taken.
class FirearmShooterBehaviour : public FirearmAttachmentBehaviour {
public:
    int m_AmmoPerShot = 1;
    std::shared_ptr<ISound> m_ShootAudio;
    std::vector<std::shared_ptr<ISound>> m_HandlingAudio;  // the bolt, the string

    /// 1 is a shot at full strength.
    virtual void Shoot(float value) = 0;

    void OnEnable() override;

protected:
    /// What is heard and seen of a shot; `event` is its name for those who move with it.
    void Announce(const char* event) const;
};

}  // namespace Trekmont::WieldableSystem
