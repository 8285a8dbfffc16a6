#pragma once

#include <GLES3/gl3.h>

#include <iterator>
#include <utility>

namespace Engine {

/// Owns the name of one OpenGL object.
template <void (*Delete)(GLuint)>
class GpuName {
public:
    GpuName() = default;
    explicit GpuName(GLuint name) : name(name) {}
    GpuName(GpuName&& other) noexcept : name(std::exchange(other.name, 0)) {}
    GpuName& operator=(GpuName&& other) noexcept {
        std::swap(name, other.name);
        return *this;
    }
    ~GpuName() {
        if (name) Delete(name);
    }
    operator GLuint() const { return name; }

private:
    GLuint name = 0;
};

inline GLuint MakeName(void (*generate)(GLsizei, GLuint*)) {
    GLuint name = 0;
    generate(1, &name);
    return name;
}

/// Where pictures are bound. Each unit is for one thing alone, so what is bound once is there for all later programs.
/// Only the first is shared: it holds what is drawn or sent next.
enum TextureUnit {
    ImageUnit,
    BonesUnit,
    ShadowsUnit,
    ShadowDepthsUnit,
    DepthsUnit,
    ShadeUnit,
    WindowsUnit,
    EnvironmentMapUnit,
    HandsUnit,
    LettersUnit,
    IconsUnit
};
/// Their names in the programs.
inline constexpr const char* TextureUnitNames[] = {"image",  "bones",   "shadows", "shadowDepths",
                                                   "depths", "shade",   "windows", "surroundings",
                                                   "hands",  "letters", "icons"};
static_assert(std::size(TextureUnitNames) == IconsUnit + 1);

/// Pictures are bound only here, so that no unit is taken by mistake.
inline void BindTexture(TextureUnit unit, GLuint picture, GLenum kind = GL_TEXTURE_2D) {
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(kind, picture);
}

inline void DeleteBuffer(GLuint name) { glDeleteBuffers(1, &name); }
inline void DeleteVertexArray(GLuint name) { glDeleteVertexArrays(1, &name); }
inline void DeleteTexture(GLuint name) { glDeleteTextures(1, &name); }
inline void DeleteRenderbuffer(GLuint name) { glDeleteRenderbuffers(1, &name); }
inline void DeleteFramebuffer(GLuint name) { glDeleteFramebuffers(1, &name); }
inline void DeleteSampler(GLuint name) { glDeleteSamplers(1, &name); }
inline void DeleteProgram(GLuint name) { glDeleteProgram(name); }

using GpuBuffer = GpuName<DeleteBuffer>;
using GpuVertexArray = GpuName<DeleteVertexArray>;
using GpuTexture = GpuName<DeleteTexture>;
using GpuRenderbuffer = GpuName<DeleteRenderbuffer>;
using GpuFramebuffer = GpuName<DeleteFramebuffer>;
using GpuSampler = GpuName<DeleteSampler>;
using GpuProgram = GpuName<DeleteProgram>;

}  // namespace Engine
