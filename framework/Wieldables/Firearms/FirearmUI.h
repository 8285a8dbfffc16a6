#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::WieldableSystem {

class IFirearm;
class IWieldable;

/// The base of what the screen shows of a firearm.
class FirearmUI : public UISystem::PlayerUIBehaviour {
public:
    void OnAttachment() override;

protected:
    /// From when it is in the hands until it is put away.
    virtual void Follow(IFirearm& firearm) = 0;
    virtual void StopFollowing(IFirearm& firearm) = 0;

private:
    void OnWieldableEquipped(IWieldable* wieldable);

    Engine::Ref<IFirearm> m_Firearm;
};

}  // namespace Trekmont::WieldableSystem
