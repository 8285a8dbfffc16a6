#include "engine/render/Program.h"

#include "engine/core/Log.h"

namespace Engine {
namespace {

GLuint Compile(const char* name, GLenum kind, const std::string& text) {
    const GLuint shader = glCreateShader(kind);
    const char* start = text.c_str();
    glShaderSource(shader, 1, &start, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char words[1000] = "";
        glGetShaderInfoLog(shader, sizeof(words), nullptr, words);
        Log::Error(std::string("shader ") + name + ": " + words);
    }
    return shader;
}

}  // namespace

Program::Program(const char* name, const std::string& vertex, const std::string& fragment)
    : program(glCreateProgram()) {
    for (const GLuint shader : {Compile(name, GL_VERTEX_SHADER, vertex), Compile(name, GL_FRAGMENT_SHADER, fragment)}) {
        glAttachShader(program, shader);
        glDeleteShader(shader);  // goes with the program
    }
    glLinkProgram(program);
    GLint good = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &good);
    if (!good) {
        char words[1000] = "";
        glGetProgramInfoLog(program, sizeof(words), nullptr, words);
        Log::Error(std::string("shader ") + name + " doesn't link: " + words);
    }
    Use();
    Set("image", ImageUnit);
    Set("bones", BonesUnit);
    Set("shadows", ShadowsUnit);
    Set("contacts", ContactsUnit);
    Set("depths", DepthsUnit);
    const GLuint frame = glGetUniformBlockIndex(program, "Frame");
    if (frame != GL_INVALID_INDEX) glUniformBlockBinding(program, frame, 0);
}

GLint Program::Place(const char* name) const {
    const auto [place, isNew] = places.try_emplace(name, -1);
    if (isNew) place->second = glGetUniformLocation(program, name);
    return place->second;
}

}  // namespace Engine
