/*
 * Compiles a vertex and a fragment shader, links them and gives the samplers and the shared
 * uniform block their fixed places. A failure is only logged, and the object exists all the same.
 */
#include "engine/render/Program.h"

#include "engine/core/Log.h"

namespace Engine {
namespace {

/// Logs the compiler's words when something went wrong.
void Check(GLuint made, GLenum step, const std::string& title, decltype(glGetShaderiv)* ask,
           decltype(glGetShaderInfoLog)* read) {
    GLint good = 0;
    ask(made, step, &good);
    if (good) return;
    char words[1000] = "";
    read(made, sizeof(words), nullptr, words);
    Log::Error("shader " + title + ": " + words);
}

GLuint Compile(const char* name, GLenum kind, const std::string& text) {
    const GLuint shader = glCreateShader(kind);
    const char* start = text.c_str();
    glShaderSource(shader, 1, &start, nullptr);
    glCompileShader(shader);
    Check(shader, GL_COMPILE_STATUS, name, glGetShaderiv, glGetShaderInfoLog);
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
    Check(program, GL_LINK_STATUS, name + std::string(" doesn't link"), glGetProgramiv, glGetProgramInfoLog);
    // Uniforms go to the program in use, so this must come before the samplers are set. Building a
    // program therefore replaces the one in use before.
    Use();
    for (int unit = 0; const char* picture : TextureUnitNames) Set(picture, unit++);
    const GLuint frame = glGetUniformBlockIndex(program, "Frame");
    if (frame != GL_INVALID_INDEX) glUniformBlockBinding(program, frame, 0);
}

// Also remembers -1 for names that the program lacks, which OpenGL ignores when they are set. The
// key is the pointer: a buffer refilled with another name would get the first one's place.
GLint Program::Place(const char* name) const {
    const auto [place, isNew] = places.try_emplace(name, -1);
    if (isNew) place->second = glGetUniformLocation(program, name);
    return place->second;
}

}  // namespace Engine
