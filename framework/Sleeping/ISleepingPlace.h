#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont {

/// A bed, or whatever serves as one. It tells where the view lies while somebody sleeps there.
class ISleepingPlace {
public:
    virtual ~ISleepingPlace() = default;
    virtual Engine::SceneObject& Object() const = 0;
    virtual Engine::Vec3 SleepPosition() const = 0;
    virtual Engine::Quat SleepRotation() const = 0;
};

}  // namespace Trekmont
