#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// The visible part of a thing that lies around. The colliders of thin ones are larger than they are, or a hard fall
/// would take them through the ground: they are drawn at its lower end, whichever side they fell on.
class GroundedVisual : public Engine::Component {
public:
    Engine::Vec3 toSpare{0};  // on each side of it

    void OnLateFrame() override;

private:
    Engine::Vec3 m_Down{0};
};

}  // namespace Velmora
