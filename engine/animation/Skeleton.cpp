/*
 * Looks bones up by name and tells whether one hangs on another.
 */
#include "engine/animation/Skeleton.h"

#include <algorithm>

namespace Engine {

int Skeleton::Find(std::string_view name) const {
    const auto found = std::find_if(bones.begin(), bones.end(), [name](auto& bone) { return bone.name == name; });
    return found == bones.end() ? -1 : static_cast<int>(found - bones.begin());
}

// Parents have lower indices than their children, so the climb can stop at or past the ancestor.
bool Skeleton::IsBelow(int bone, int ancestor) const {
    while (bone > ancestor) bone = bones[bone].parent;
    return bone == ancestor;
}

}  // namespace Engine
