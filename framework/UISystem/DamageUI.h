#pragma once

#include "framework/UISystem/ImageFaderUI.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Rect;
}
namespace Trekmont {
struct DamageInfo;
}

namespace Trekmont::UISystem {

/// A hit turns the edges of the view red, and a mark tells where it came from.
class DamageUI : public PlayerUIBehaviour {
public:
    float m_AlphaDamageWeight = 0;  // how much weaker than the hit both are
    ImageFaderUI m_BloodScreenFader;
    float m_BloodScreenDamageThreshold = 5;
    ImageFaderUI m_DirectionalIndicatorFader;
    float m_DamageIndicatorDistance = 128;  // from the crosshair

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnDamageTaken(const DamageInfo& damageInfo);

    Engine::Vec3 m_LastHitPoint{0};
    Engine::Ref<Engine::Rect> m_DamageIndicatorRT;  // the mark's
};

}  // namespace Trekmont::UISystem
