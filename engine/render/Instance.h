#pragma once

#include <cstdint>

#include "engine/core/Math.h"

namespace Engine {

/// What distinguishes a drawn thing from others with the same mesh, as the vertex shader reads it.
struct Instance {
    Vec4 rows[3];            // to the world
    std::uint32_t slots[4];  // colours, 0xAABBGGRR
    std::uint32_t tint;
    std::uint32_t emission;
    /// The lowest byte: flat; bit 8: no fog; the upper bytes: smooth, metallic.
    std::uint32_t finish;
    std::uint32_t bones;  // first texel of its pose
    Vec4 picture;         // offset and scale of its uv
};

/// The vertex shader's attribute numbers. Those of the mesh come first, then those of the instance.
enum Attribute : unsigned {
    Position,
    Normal,
    VertexColour,
    PictureAt,
    SlotAt,
    Joints,
    Weights,
    Rows,
    Slots = Rows + 3,
    Look,
    UvTransform
};

}  // namespace Engine
