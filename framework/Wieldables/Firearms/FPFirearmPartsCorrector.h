#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Trekmont::WieldableSystem {

class IFirearm;

/// Leaves a bolt or a slide open for as long as the magazine is empty.
class FPFirearmPartsCorrector : public Engine::Component {
public:
    struct MovingPart {
        Engine::Ref<Engine::SceneObject> Transform;
        Engine::Vec3 PositionOffset{0};
        Engine::Vec3 RotationOffset{0};
    };
    float m_MoveDelay = 0.1f;
    std::vector<MovingPart> m_MovingParts;

    void OnWake() override;
    void OnLateFrame() override;

private:
    bool IsEmpty() const;
    void Open(bool open);

    Engine::Ref<IFirearm> m_Firearm;
    bool m_UpdateMovingParts = false;  // empty, as of the last frame
    float m_CanUpdateMovingPartsTime = 0;
    std::vector<std::optional<std::pair<Engine::Vec3, Engine::Quat>>> m_OpenPoses;  // as last shown
};

}  // namespace Trekmont::WieldableSystem
