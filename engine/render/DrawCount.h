#pragma once

#include <cstdint>

#include "engine/render/Renderer.h"

namespace Engine {

/// Counts what the current frame asks of the graphics chip.
class DrawCount {
public:
    static void Add(std::uint32_t instances, std::uint32_t triangles) {
        ++stats.drawCalls;
        stats.instances += static_cast<int>(instances);
        stats.triangles += static_cast<int>(instances * triangles);
    }
    static inline RenderStats stats;
};

}  // namespace Engine
