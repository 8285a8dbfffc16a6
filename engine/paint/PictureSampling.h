#pragma once

#include <memory>

#include "engine/core/Math.h"

namespace Engine {

class Texture;

/// Colour times alpha, and alpha, each 0..1, interpolated between the four nearest pixels; transparent outside. `at` is
/// in 0..1.
Vec4 SamplePicture(const Texture& picture, Vec2 at);
/// Halved until it is at most twice as wide as wanted, so that sampling doesn't skip pixels.
std::shared_ptr<const Texture> ShrinkPicture(std::shared_ptr<const Texture> picture, float width);

}  // namespace Engine
