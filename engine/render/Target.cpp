/*
 * Makes framebuffers with their pictures and copies colour between them. Fit has to come first; it
 * returns at once if nothing differs, otherwise it lets everything go and builds anew. With more
 * than one sample it attaches renderbuffers, which can't be read as textures, so such a picture
 * has to go through CopyColour into a plain target.
 */
#include "engine/render/Target.h"

#include <algorithm>

namespace Engine {
namespace {

GpuTexture MakePicture(GLenum format, int width, int height, GLint filter) {
    GpuTexture picture(MakeName(glGenTextures));
    BindTexture(ImageUnit, picture);
    glTexStorage2D(GL_TEXTURE_2D, 1, format, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return picture;
}

// Attaches to the framebuffer that is bound, so Fit binds its own before.
GpuRenderbuffer MakeBuffer(GLenum format, int width, int height, int samples, GLenum attachment) {
    GpuRenderbuffer buffer(MakeName(glGenRenderbuffers));
    glBindRenderbuffer(GL_RENDERBUFFER, buffer);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, attachment, GL_RENDERBUFFER, buffer);
    return buffer;
}

}  // namespace

void Target::Fit(int newWidth, int newHeight, Holds newHolds, GLenum newColourFormat, int newSamples) {
    // OpenGL refuses storage without width or height.
    newWidth = std::max(newWidth, 1);
    newHeight = std::max(newHeight, 1);
    if (frame && width == newWidth && height == newHeight && holds == newHolds && colourFormat == newColourFormat &&
        samples == newSamples) {
        return;
    }
    *this = Target();
    width = newWidth;
    height = newHeight;
    holds = newHolds;
    colourFormat = newColourFormat;
    // Keeps the number asked for, not the one the chip allows. Asked for 8 where 4 is the most,
    // the next call with 8 still finds nothing changed; with 4 stored, it would rebuild each time.
    samples = newSamples;
    frame = GpuFramebuffer(MakeName(glGenFramebuffers));
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    const bool hasStencil = holds == ColourAndDepth;
    const GLenum depthFormat = hasStencil ? GL_DEPTH24_STENCIL8 : GL_DEPTH_COMPONENT24;
    const GLenum depthPlace = hasStencil ? GL_DEPTH_STENCIL_ATTACHMENT : GL_DEPTH_ATTACHMENT;
    if (samples > 1) {
        GLint most = 0;
        glGetIntegerv(GL_MAX_SAMPLES, &most);
        const int taken = std::min(samples, most);
        manyColours = MakeBuffer(colourFormat, width, height, taken, GL_COLOR_ATTACHMENT0);
        if (holds & Depth) manyDepths = MakeBuffer(depthFormat, width, height, taken, depthPlace);
        return;
    }
    if (holds & Colour) {
        colour = MakePicture(colourFormat, width, height, GL_LINEAR);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, colour, 0);
    } else {
        const GLenum none = GL_NONE;
        glDrawBuffers(1, &none);
    }
    if (holds & Depth) {
        depth = MakePicture(depthFormat, width, height, GL_NEAREST);
        glFramebufferTexture2D(GL_FRAMEBUFFER, depthPlace, GL_TEXTURE_2D, depth, 0);
    }
}

void Target::Bind() const {
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glViewport(0, 0, width, height);
}

void Target::CopyColour(const Target& to) const {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to.frame);
    // Several samples are resolved only between rectangles of equal size, hence one size for both.
    // Afterwards the two framebuffers stay bound, and the viewport is untouched.
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

}  // namespace Engine
