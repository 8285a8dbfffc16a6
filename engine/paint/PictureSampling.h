#pragma once

#include <memory>

#include "engine/core/Math.h"

namespace Engine {

class Texture;

/// Colour times alpha, and alpha, each 0..1, between the four pixels around; clear outside. `at` is in 0..1.
Vec4 SamplePicture(const Texture& picture, Vec2 at);
/// Halved until it isn't more than twice as wide as wanted, so that sampling it leaves no pixel out.
std::shared_ptr<const Texture> ShrinkPicture(std::shared_ptr<const Texture> picture, float width);

}  // namespace Engine
