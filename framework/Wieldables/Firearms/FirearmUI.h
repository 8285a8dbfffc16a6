#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont {

class IWieldablesController;

namespace WieldableSystem {

class Firearm;

/// The base of what the screen shows of a firearm.
class FirearmUI : public UISystem::PlayerUIBehaviour {
public:
    void OnAttachment() override;

protected:
    /// None while something else is held, or nothing.
    Firearm* HeldFirearm() const;

private:
    Engine::Ref<IWieldablesController> m_WieldableController;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
