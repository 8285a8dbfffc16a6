#pragma once

#include <GLES3/gl3.h>

#include <utility>

namespace Engine {

/// Owns one name that OpenGL gave out.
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

/// Where textures are bound, by the name that they have in all programs: "image", "bones" and so on.
enum TextureUnit {
    ImageUnit,
    BonesUnit,
    ShadowsUnit,
    ShadowDepthsUnit,
    DepthsUnit,
    ShadeUnit,
    WindowsUnit,
    SurroundingsUnit
};

inline void BindPicture(TextureUnit unit, GLuint picture) {
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, picture);
}

inline void DeleteBuffer(GLuint name) { glDeleteBuffers(1, &name); }
inline void DeleteVertexArray(GLuint name) { glDeleteVertexArrays(1, &name); }
inline void DeletePicture(GLuint name) { glDeleteTextures(1, &name); }
inline void DeleteRenderbuffer(GLuint name) { glDeleteRenderbuffers(1, &name); }
inline void DeleteFramebuffer(GLuint name) { glDeleteFramebuffers(1, &name); }
inline void DeleteSampler(GLuint name) { glDeleteSamplers(1, &name); }
inline void DeleteProgram(GLuint name) { glDeleteProgram(name); }

using GpuBuffer = GpuName<DeleteBuffer>;
using GpuVertexArray = GpuName<DeleteVertexArray>;
using GpuPicture = GpuName<DeletePicture>;
using GpuRenderbuffer = GpuName<DeleteRenderbuffer>;
using GpuFramebuffer = GpuName<DeleteFramebuffer>;
using GpuSampler = GpuName<DeleteSampler>;
using GpuProgram = GpuName<DeleteProgram>;

}  // namespace Engine
