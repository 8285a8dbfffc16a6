#pragma once

#include <string>
#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
struct Bounds;
}

namespace Trekmont {

/// A field's name for people: "m_MaxJumpsCount" reads "Max Jumps Count".
std::string ToDisplayNameFormat(std::string_view name);

Engine::Vec3 GetRandomPoint(const Engine::Bounds& box);
/// Up to `jitter` more or less.
float Jitter(float value, float jitter);
Engine::Vec3 Jitter(Engine::Vec3 value, float jitter);
/// Lowers each axis at random, by up to twice the given share of its size.
Engine::Vec3 Jitter(Engine::Vec3 value, float x, float y, float z);
/// Both ends can come up.
float GetRandomFloat(Engine::Vec2 range);
int GetRandomInt(glm::ivec2 range);
Engine::Vec3 GetNaNSafeVector(Engine::Vec3 value);
template <class Vector>
Vector Shortened(Vector value, float longest) {
    const float length = glm::length(value);
    return length > longest ? value * (longest / length) : value;
}

}  // namespace Trekmont
