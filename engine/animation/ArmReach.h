#pragma once

#include <vector>

#include "engine/animation/Skeleton.h"

namespace Engine {

/// Bends and turns the two bones above `hand` until it is at `target`, or as near as the arm is long. All relative to
/// the object.
void ReachFor(const Skeleton& skeleton, int hand, Vec3 target, std::vector<Mat4>& bones);

}  // namespace Engine
