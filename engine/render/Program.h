#pragma once

#include <map>
#include <string>

#include "engine/core/Math.h"
#include "engine/render/Gpu.h"

namespace Engine {

/// A vertex and a fragment shader, linked.
class Program {
public:
    /// A mistake in the text is logged with the compiler's words; the program then draws nothing.
    Program(const char* name, const std::string& vertex, const std::string& fragment);

    void Use() const { glUseProgram(program); }
    // Uniforms of the program in use. Names that the compiler removed are ignored.
    void Set(const char* name, int value) const { glUniform1i(Place(name), value); }
    void Set(const char* name, float value) const { glUniform1f(Place(name), value); }
    void Set(const char* name, Vec2 value) const { glUniform2fv(Place(name), 1, &value.x); }
    void Set(const char* name, Vec4 value) const { glUniform4fv(Place(name), 1, &value.x); }
    void Set(const char* name, const Mat4& value) const { glUniformMatrix4fv(Place(name), 1, GL_FALSE, &value[0].x); }

private:
    GLint Place(const char* name) const;

    GpuProgram program;
    mutable std::map<const char*, GLint> places;  // by the literal's address: the text is compared once at most
};

}  // namespace Engine
