#pragma once

#include "engine/render/ProgramVariants.h"
#include "engine/render/Target.h"
#include "engine/render/View.h"

namespace Engine {

class DrawList;

/// What darkens each visible place, found in the depth picture at half the resolution: things that touch, and soft
/// shadows of the sun. While the view moves smoothly the last frame's depths serve: that saves drawing the whole world
/// once more.
class ScreenShade {
public:
    ScreenShade();
    /// Whether what was found for the last picture still fits. `kinds` are Contacts and SoftShadows.
    bool Follow(const View& view, const Target& picture, unsigned kinds) const;
    /// From scratch, after a cut.
    void Draw(const DrawList& things, ProgramVariants& depthOnly, const View& view, const Target& picture,
              unsigned kinds);
    /// From the depths of a finished picture.
    void Take(const View& view, const Target& picture, unsigned kinds);

    GLuint Picture() const { return smooth.ColourPicture(); }
    /// Where a place of the world was when it was found.
    const Mat4& WorldToClip() const { return found.worldToClip; }

private:
    void Find(const View& view, unsigned kinds);

    ProgramVariants finding;
    Program blur;
    Target depth;
    Target rough;
    Target smooth;
    View found;
    unsigned foundKinds = 0;
    GpuVertexArray nothing;  // the covering triangle has no data
};

}  // namespace Engine
