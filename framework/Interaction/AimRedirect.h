#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Collider;
}

namespace Trekmont {

/// For places side by side without walls between them, each with a reach as deep as the furniture: a player who looks
/// in from the side sees what is in the next one.
class AimRedirect : public Engine::Component {
public:
    /// Its own reach, unless what he sees is in that of another place.
    virtual Engine::Collider& AimedCollider(Engine::Vec3 eye, Engine::Vec3 way) const = 0;
};

}  // namespace Trekmont
