#include "engine/ui/Interface.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cstddef>
#include <glm/gtc/matrix_transform.hpp>
#include <map>
#include <string>

#include "engine/core/Log.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/BatchPainter.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Icons.h"
#include "engine/ui/InterfaceShader.h"
#include "engine/ui/Layout.h"

namespace Engine {
namespace {

using Shape = BatchPainter::Shape;

constexpr std::size_t CanvasesAtOnce = 16;  // as many as the shader holds
constexpr float BoardPixels = 2.5f;         // letters on a board in the world are drawn this fine

/// A picture of the game's on the graphics card; gone when nothing has shown it for a while.
struct Upload {
    GLuint id = 0;
    unsigned version = 0;
    int lastFrame = 0;
};

struct State {
    GLuint program = 0;
    GLuint vertices = 0;  // the array object
    GLuint buffer = 0;
    GLuint letters = 0;
    GLuint icons = 0;
    GLint canvases = -1;
    GLint linearLight = -1;
    std::map<int, Upload> pictures;
    BatchPainter painter;
    std::vector<Mat4> matrices;
    int frame = 0;
    int drawCalls = 0;
    int lastDrawCalls = 0;
};
std::unique_ptr<State> state;

GLuint Compile(GLenum kind, const char* source) {
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint fine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    if (!fine) {
        std::string reason(2000, '\0');
        glGetShaderInfoLog(shader, static_cast<GLsizei>(reason.size()), nullptr, reason.data());
        Log::Error("The interface's shader doesn't compile: " + std::string(reason.c_str()));
    }
    return shader;
}

GLuint Link() {
    const GLuint program = glCreateProgram();
    for (const GLuint shader : {Compile(GL_VERTEX_SHADER, InterfaceVertexShader),
                                Compile(GL_FRAGMENT_SHADER, InterfaceFragmentShader)}) {
        glAttachShader(program, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(program);
    return program;
}

void SetSampling(GLint smaller, int smallestLevel) {
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smaller);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, smallestLevel);
}

void Fill(const Texture& texture, const std::uint8_t* pixels) {
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, texture.Width(), texture.Height(), 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    glGenerateMipmap(GL_TEXTURE_2D);
}

GLuint UploadIcons() {
    GLuint id = 0;
    glGenTextures(1, &id);
    glBindTexture(GL_TEXTURE_2D, id);
    SetSampling(GL_LINEAR_MIPMAP_LINEAR, 2);  // smaller ones would run into their neighbours
    const auto& sheet = Icons::Sheet();
    // Colours times coverage, so that shrinking the icons leaves no dark rims.
    auto pixels = sheet.Pixels();
    for (std::size_t i = 0; i < pixels.size(); i += 4) {
        for (std::size_t channel = 0; channel < 3; ++channel) {
            pixels[i + channel] = static_cast<std::uint8_t>((pixels[i + channel] * pixels[i + 3] + 127) / 255);
        }
    }
    Fill(sheet, pixels.data());
    return id;
}

void UploadLetters() {
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, state->letters);
    auto& letters = state->painter.Letters();
    const auto [first, end] = letters.TakeChanges();
    if (first >= end) return;
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, GlyphSheet::Size, end - first, GL_RED, GL_UNSIGNED_BYTE,
                    letters.Pixels().data() + static_cast<std::ptrdiff_t>(first) * GlyphSheet::Size);
}

void BindPicture(const Texture& texture) {
    auto& upload = state->pictures[texture.InstanceId()];
    upload.lastFrame = state->frame;
    glActiveTexture(GL_TEXTURE2);
    if (upload.id == 0) glGenTextures(1, &upload.id);
    glBindTexture(GL_TEXTURE_2D, upload.id);
    if (upload.version == texture.Version()) return;
    upload.version = texture.Version();
    SetSampling(GL_LINEAR_MIPMAP_LINEAR, 1000);
    Fill(texture, texture.Pixels().data());
}

void DropOldPictures() {
    const int oldest = state->frame - 600;
    std::erase_if(state->pictures, [oldest](const auto& entry) {
        if (entry.second.lastFrame > oldest) return false;
        glDeleteTextures(1, &entry.second.id);
        return true;
    });
}

void PointTo(std::size_t firstShape) {
    struct Attribute {
        GLint count;
        GLenum type;
        std::size_t offset;
    };
    constexpr std::size_t Colours = offsetof(Shape, colours);
    static constexpr Attribute Attributes[] = {
        {4, GL_FLOAT, offsetof(Shape, axes)},    {4, GL_FLOAT, offsetof(Shape, centre)},
        {4, GL_FLOAT, offsetof(Shape, uv)},      {4, GL_FLOAT, offsetof(Shape, numbers)},
        {4, GL_FLOAT, offsetof(Shape, more)},    {4, GL_FLOAT, offsetof(Shape, clip)},
        {4, GL_UNSIGNED_BYTE, Colours},          {4, GL_UNSIGNED_BYTE, Colours + 4},
        {4, GL_UNSIGNED_BYTE, Colours + 8},      {4, GL_UNSIGNED_BYTE, Colours + 12}};
    GLuint index = 0;
    for (const auto& attribute : Attributes) {
        const auto offset = firstShape * sizeof(Shape) + attribute.offset;
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, attribute.count, attribute.type, attribute.type == GL_UNSIGNED_BYTE,
                              sizeof(Shape), reinterpret_cast<const void*>(offset));
        glVertexAttribDivisor(index++, 1);
    }
}

void DrawShapes(bool linearLight) {
    const auto& shapes = state->painter.Shapes();
    if (shapes.empty()) return;
    glUseProgram(state->program);
    glUniformMatrix4fv(state->canvases, static_cast<GLsizei>(state->matrices.size()), GL_FALSE,
                       &state->matrices[0][0][0]);
    glUniform1f(state->linearLight, linearLight ? 1.0f : 0.0f);
    glBindVertexArray(state->vertices);
    glBindBuffer(GL_ARRAY_BUFFER, state->buffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(shapes.size() * sizeof(Shape)), shapes.data(),
                 GL_STREAM_DRAW);
    UploadLetters();
    glActiveTexture(GL_TEXTURE1);
    glBindTexture(GL_TEXTURE_2D, state->icons);
    glActiveTexture(GL_TEXTURE2);
    glBindTexture(GL_TEXTURE_2D, state->icons);

    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    for (const auto& run : state->painter.Runs()) {
        if (run.texture) BindPicture(*run.texture);
        PointTo(run.first);
        glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, static_cast<GLsizei>(run.count));
        ++state->drawCalls;
    }
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
    glBindVertexArray(0);
    glActiveTexture(GL_TEXTURE0);
}

void Gather(Canvas& canvas, const Mat4& toClip, float toPixels, bool snaps) {
    auto& painter = state->painter;
    painter.BeginCanvas(static_cast<int>(state->matrices.size()), toPixels, snaps);
    state->matrices.push_back(toClip);
    Layout::Visit(canvas, [&](const Element& element) {
        if (element.alpha <= 0) return false;
        painter.BeginElement(element);
        for (const auto& component : element.object.Components()) {
            if (const auto* graphic = AsShownGraphic(*component)) graphic->Paint(painter, element.area);
        }
        return true;
    });
}

void Clear() {
    state->painter.Clear();
    state->matrices.clear();
}

}  // namespace

void Interface::Start() {
    state = std::make_unique<State>();
    state->program = Link();
    state->canvases = glGetUniformLocation(state->program, "canvases");
    state->linearLight = glGetUniformLocation(state->program, "linearLight");
    glUseProgram(state->program);
    glUniform1i(glGetUniformLocation(state->program, "letters"), 0);
    glUniform1i(glGetUniformLocation(state->program, "icons"), 1);
    glUniform1i(glGetUniformLocation(state->program, "picture"), 2);
    glGenVertexArrays(1, &state->vertices);
    glGenBuffers(1, &state->buffer);
    glGenTextures(1, &state->letters);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, state->letters);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, GlyphSheet::Size, GlyphSheet::Size);
    SetSampling(GL_LINEAR, 0);
    state->icons = UploadIcons();
}

void Interface::Stop() {
    if (!state) return;
    for (const auto& [id, upload] : state->pictures) glDeleteTextures(1, &upload.id);
    glDeleteTextures(1, &state->letters);
    glDeleteTextures(1, &state->icons);
    glDeleteBuffers(1, &state->buffer);
    glDeleteVertexArrays(1, &state->vertices);
    glDeleteProgram(state->program);
    state.reset();
}

void Interface::DrawWorld(const Mat4& viewToClip, const Mat4& worldToView) {
    if (!state) return;
    const Mat4 viewToWorld = glm::inverse(worldToView);
    const Vec3 eye(viewToWorld[3]);
    std::vector<std::pair<float, Canvas*>> boards;
    for (auto* canvas : Canvas::Shown(Canvas::Space::World)) {
        const Vec3 away = canvas->Owner().Position() - eye;
        boards.emplace_back(-glm::dot(away, away), canvas);
    }
    std::ranges::stable_sort(boards, {}, &std::pair<float, Canvas*>::first);  // the farthest first

    glEnable(GL_DEPTH_TEST);
    Clear();
    for (const auto& [distance, canvas] : boards) {
        if (state->matrices.size() == CanvasesAtOnce) {
            DrawShapes(true);
            Clear();
        }
        const Mat4 toPixels = glm::scale(Mat4(1), Vec3(1 / BoardPixels, 1 / BoardPixels, 1));
        Gather(*canvas, viewToClip * worldToView * canvas->ToWorld(eye) * toPixels, BoardPixels, false);
    }
    DrawShapes(true);
}

void Interface::DrawScreen(int pixelWidth, int pixelHeight) {
    if (!state) return;
    Mat4 toClip(1);
    toClip[0][0] = 2.0f / static_cast<float>(pixelWidth);
    toClip[1][1] = -2.0f / static_cast<float>(pixelHeight);
    toClip[3] = Vec4(-1, 1, 0, 1);
    glDisable(GL_DEPTH_TEST);
    Clear();
    for (auto* canvas : Canvas::Shown(Canvas::Space::Screen)) {
        if (state->matrices.size() == CanvasesAtOnce) {
            DrawShapes(false);
            Clear();
        }
        Gather(*canvas, toClip, static_cast<float>(pixelHeight) / Canvas::Height, true);
    }
    DrawShapes(false);
    DropOldPictures();
    ++state->frame;
    state->lastDrawCalls = std::exchange(state->drawCalls, 0);
}

int Interface::DrawCalls() { return state ? state->lastDrawCalls : 0; }

}  // namespace Engine
