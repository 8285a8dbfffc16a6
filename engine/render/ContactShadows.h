#pragma once

#include "engine/render/Program.h"
#include "engine/render/Target.h"
#include "engine/render/View.h"

namespace Engine {

class DrawList;

/// Darkens where things meet, found in the depth picture at half the resolution.
class ContactShadows {
public:
    ContactShadows();
    void Draw(const DrawList& things, const Program& depthOnly, const View& view, int width, int height);
    /// Nothing is darkened until the next Draw.
    void Skip();
    GLuint Picture() const { return smooth.ColourPicture(); }

private:
    Program occlusion;
    Program blur;
    Target depth;
    Target rough;
    Target smooth;
    GpuVertexArray nothing;  // the covering triangle has no data
};

}  // namespace Engine
