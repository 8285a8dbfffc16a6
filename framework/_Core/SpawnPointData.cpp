/*
 * Compares spawn places with a tolerance instead of exactly.
 */
#include "framework/_Core/SpawnPointData.h"

namespace Trekmont {

bool SpawnPointData::operator==(const SpawnPointData& other) const {
    const auto apart = Position - other.Position;
    // The distance is compared squared: 0.1 stands for about 0.32 in length.
    return Engine::Angle(Rotation, other.Rotation) < 0.1f && glm::dot(apart, apart) < 0.1f;
}

}  // namespace Trekmont
