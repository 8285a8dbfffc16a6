#pragma once

#include <vector>

#include "engine/core/Bounds.h"

namespace Engine {

struct View;
class Occluder;

/// What a view can't see because something solid is in the way.
class OcclusionCuller {
public:
    /// Finds the space behind the few blockers that hide most of the picture.
    void Find(const View& view, const std::vector<Occluder*>& blockers);
    bool Hides(const Bounds& bounds) const;

private:
    struct Box {
        Vec3 middle;
        Vec3 sides[3];  // from the middle
        /// Merges with the next box of a row; the row counts as a wall that is as high as its lowest part.
        bool Join(const Box& next);
    };
    /// The space behind one box, bounded by the sides that the eye sees and by planes from the eye through its outline.
    struct Shadow {
        float share = 0;  // of the picture
        int count = 0;
        Vec4 planes[9];  // positive within
    };
    static Shadow Behind(const Box& box, Vec3 eye);

    std::vector<Shadow> shadows;
};

}  // namespace Engine
