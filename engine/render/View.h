#pragma once

#include <array>

#include "engine/core/Bounds.h"
#include "engine/core/Math.h"

namespace Engine {

/// What a picture is drawn from: matrices, and the planes that bound what can be seen.
struct View {
    Vec3 position{0};
    Mat4 worldToView{1};
    Mat4 viewToClip{1};
    Mat4 worldToClip{1};
    Mat4 worldToHands{1};  // brings what is held close to the eye, without a visible difference
    std::array<Vec4, 6> planes{};

    View() = default;
    View(Vec3 position, const Quat& rotation, const Mat4& viewToClip);
    bool Sees(const Bounds& bounds) const;
};

}  // namespace Engine
