#pragma once

#include "engine/render/Program.h"
#include "engine/render/Target.h"
#include "engine/render/View.h"

namespace Engine {

class DrawList;

/// Darkens where things meet, found in the depth picture at half the resolution. While the view moves smoothly the
/// last frame's depths serve: that saves drawing the whole world once more.
class ContactShadows {
public:
    ContactShadows();
    /// Whether what was found for the last picture still fits.
    bool Follow(const View& view, const Target& picture) const;
    /// From scratch, after a cut.
    void Draw(const DrawList& things, const Program& depthOnly, const View& view, const Target& picture);
    /// From the depths of a finished picture.
    void Take(const View& view, const Target& picture);
    /// Nothing is darkened until the next Draw.
    void Skip();

    GLuint Picture() const { return smooth.ColourPicture(); }
    /// Where a place of the world was when they were found.
    const Mat4& WorldToClip() const { return found.worldToClip; }

private:
    void Find(const View& view);

    Program occlusion;
    Program blur;
    Target depth;
    Target rough;
    Target smooth;
    View found;
    GpuVertexArray nothing;  // the covering triangle has no data
};

}  // namespace Engine
