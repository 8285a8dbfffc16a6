#pragma once

#include "engine/render/ProgramVariants.h"
#include "engine/render/Target.h"
#include "engine/render/View.h"

namespace Engine {

class DrawList;

/// What darkens each visible place: things that touch, and soft shadows of the sun. Both are found at half the
/// resolution, before the picture is drawn, so that nothing of an earlier one trails behind moving things.
class ScreenSpaceShadows {
public:
    ScreenSpaceShadows();
    /// For a picture that will show these things. `kinds` are Contacts and SoftShadows.
    void Find(const DrawList& things, ProgramVariants& depthOnly, const View& view, const Target& picture,
              unsigned kinds);
    GLuint Picture() const { return shade.ColourTexture(); }

private:
    void Blur(const Target& from, const Target& to, Vec2 side) const;

    ProgramVariants finding;
    Program blur;
    Target depth;
    Target shade;
    Target halfBlurred;
    GpuVertexArray nothing;  // the covering triangle has no data
};

}  // namespace Engine
