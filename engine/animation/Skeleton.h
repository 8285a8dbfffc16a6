#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {

struct BonePose {
    Vec3 position{0};
    Quat rotation = NoRotation;
};

/// The bones that a family of meshes shares, parents before children.
class Skeleton {
public:
    struct Bone {
        std::string name;
        int parent = -1;
        BonePose rest;   // relative to the parent
        Mat4 toBone{1};  // from the mesh's rest pose
    };
    std::vector<Bone> bones;
    /// -1 when there is none of that name.
    int Find(std::string_view name) const;
    /// The ancestor itself counts as well.
    bool IsBelow(int bone, int ancestor) const;
};

}  // namespace Engine
