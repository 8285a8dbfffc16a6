#pragma once

#include <map>
#include <vector>

#include "engine/core/Math.h"
#include "engine/render/Gpu.h"

namespace Engine {

class Animator;

/// The poses of everybody in sight, in one texture: a hundred people then take no more draw calls than one.
class BonePoseTexture {
public:
    BonePoseTexture();
    void Clear();
    /// The first texel of the animator's pose; without an animator, of the mesh's rest pose.
    std::uint32_t PoseOf(const Animator* animator);
    void Upload();
    GLuint Picture() const { return picture; }

private:
    static constexpr int Width = 1024;
    static constexpr int MostBones = 256;

    std::vector<Vec4> rows;
    std::map<const Animator*, std::uint32_t> poses;
    GpuTexture picture;
    int height = 0;
};

}  // namespace Engine
