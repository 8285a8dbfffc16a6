#pragma once

#include "engine/render/Gpu.h"

namespace Engine {

/// A picture to draw into: colour, depth, or both with a stencil. A texture when it isn't anti-aliased.
class Target {
public:
    enum Holds { Colour = 1, Depth = 2, ColourAndDepth = 3 };

    /// Recreates the picture only when something differs.
    void Fit(int newWidth, int newHeight, Holds newHolds, GLenum newColourFormat = GL_RGBA8, int newSamples = 1);
    void Bind() const;
    /// To a target of the same size; this evens out the samples.
    void CopyColour(const Target& to) const;

    int Width() const { return width; }
    int Height() const { return height; }
    GLuint Frame() const { return frame; }
    GLuint ColourTexture() const { return colour; }
    GLuint DepthTexture() const { return depth; }

private:
    int width = 0;
    int height = 0;
    int samples = 0;
    Holds holds = Colour;
    GLenum colourFormat = 0;
    GpuFramebuffer frame;
    GpuTexture colour;
    GpuTexture depth;
    GpuRenderbuffer manyColours;
    GpuRenderbuffer manyDepths;
};

}  // namespace Engine
