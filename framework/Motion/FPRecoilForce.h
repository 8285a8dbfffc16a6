#pragma once

#include "framework/Motion/SpringForce.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont {

/// The recoil of the thing in hand. Chance weakens each kick, on each axis by its own share.
struct FPRecoilForce {
    SpringForce m_PositionForce;
    SpringForce m_RotationForce;
    float xRandomness = 0;
    float yRandomness = 0;
    float zRandomness = 0;

    SpringForce GetPositionForce(float forceMod = 1) const { return Randomised(m_PositionForce) * forceMod; }
    SpringForce GetRotationForce(float forceMod = 1) const { return Randomised(m_RotationForce) * forceMod; }

private:
    SpringForce Randomised(const SpringForce& force) const {
        return {Jitter(force.Force, xRandomness, yRandomness, zRandomness), force.Distribution};
    }
};

}  // namespace Trekmont
