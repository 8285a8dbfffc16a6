#pragma once

#include <memory>

#include "engine/core/Math.h"

namespace Trekmont {

class ISound;

/// How a thing leaves the hands.
struct ObjectDropSettings {
    Engine::Vec3 PositionOffset{0};
    Engine::Vec3 RotationOffset{0};
    float RotationRandomness = 0.3f;  // 0..1
    float DropSpeed = 8;
    float CharacterVelocityFactor = 0.3f;
    float DropAngularFactor = 150;
    std::shared_ptr<ISound> DropAudio;
};

}  // namespace Trekmont
