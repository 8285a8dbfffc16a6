#pragma once

#include <string>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont::WieldableSystem {

class IFirearm;

/// Bends a bow as far as it is drawn; the hand goes back with the string, and the arrow with both.
class FPFirearmChargeCorrector : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> m_Renderer;
    std::string m_BlendShape;
    Engine::Ref<Engine::SceneObject> m_Hand;
    Engine::Vec3 m_FullyDrawn{0};  // how far the hand goes

    void OnWake() override;
    void OnLateFrame() override;

private:
    Engine::Ref<IFirearm> m_Firearm;
    Engine::Vec3 m_Rest{0};
    float m_Shown = 0;
};

}  // namespace Trekmont::WieldableSystem
