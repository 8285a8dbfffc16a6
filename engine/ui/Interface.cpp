/*
 * Draws the canvases in batches. Gather lets the graphics of a canvas paint into one BatchPainter,
 * which collects shapes and splits them into runs; DrawShapes then uploads all shapes at once and
 * makes one instanced draw call for each run. Every shape carries the index of its canvas, whose
 * matrix the shader looks up, so up to sixteen canvases share a batch. Start has to come before
 * any drawing, and DrawScreen closes the frame: it drops unused pictures and hands over the count
 * of draw calls.
 */
#include "engine/ui/Interface.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstddef>
#include <glm/gtc/matrix_transform.hpp>
#include <memory>

#include "engine/render/Program.h"
#include "engine/render/Texture.h"
#include "engine/render/TextureCache.h"
#include "engine/render/View.h"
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

/// As many canvases as the shader holds are drawn together.
constexpr std::array CanvasNames = {"canvases[0]",  "canvases[1]",  "canvases[2]",  "canvases[3]",
                                    "canvases[4]",  "canvases[5]",  "canvases[6]",  "canvases[7]",
                                    "canvases[8]",  "canvases[9]",  "canvases[10]", "canvases[11]",
                                    "canvases[12]", "canvases[13]", "canvases[14]", "canvases[15]"};

struct State {
    Program program{"interface", InterfaceVertexShader, InterfaceFragmentShader};
    GpuVertexArray vertices{MakeName(glGenVertexArrays)};
    GpuBuffer buffer{MakeName(glGenBuffers)};
    GpuTexture letters{MakeName(glGenTextures)};
    GpuTexture icons{MakeName(glGenTextures)};
    TextureCache pictures;
    BatchPainter painter;
    // One for each canvas gathered since the last Clear(), at the index that its shapes carry. It
    // must not outgrow CanvasNames.
    std::vector<Mat4> matrices;
    int drawCalls = 0;
    int lastDrawCalls = 0;
};
// Null before Start and after Stop; the public drawing functions then do nothing.
std::unique_ptr<State> state;

void SetSampling(GLint smaller, int smallestLevel) {
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smaller);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, smallestLevel);
}

void UploadIcons() {
    BindTexture(IconsUnit, state->icons);
    SetSampling(GL_LINEAR_MIPMAP_LINEAR, 2);  // smaller ones would run into their neighbours
    const auto& sheet = Icons::Sheet();
    // Only reserves the space. The rows follow one by one, so that the multiplied copy needs
    // memory for a single row.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, sheet.Width(), sheet.Height(), 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    // Colours times coverage, so that shrinking the icons leaves no dark rims.
    std::vector<std::uint8_t> row(std::size_t{4} * sheet.Width());
    for (int y = 0; y < sheet.Height(); ++y) {
        const auto* from = &sheet.Pixels()[y * row.size()];
        for (std::size_t i = 0; i < row.size(); i += 4) {
            const int coverage = row[i + 3] = from[i + 3];
            for (std::size_t channel = i; channel < i + 3; ++channel) {
                // Adding 127 rounds to the nearest: 200 at coverage 128 gives 25727 / 255, which
                // is 100.
                row[channel] = static_cast<std::uint8_t>((from[channel] * coverage + 127) / 255);
            }
        }
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, y, sheet.Width(), 1, GL_RGBA, GL_UNSIGNED_BYTE, row.data());
    }
    glGenerateMipmap(GL_TEXTURE_2D);
    // Only now, as the loop above reads them.
    sheet.ReleasePixels();
}

void UploadLetters() {
    // Bound even if no letter is new, because the drawing that follows reads from this unit.
    BindTexture(LettersUnit, state->letters);
    auto& letters = state->painter.Letters();
    const auto [first, end] = letters.TakeChanges();
    if (first >= end) return;
    // A row is one byte per pixel and needn't end on a multiple of four, which the default
    // alignment expects.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, GlyphAtlas::Size, end - first, GL_RED, GL_UNSIGNED_BYTE,
                    letters.Pixels().data() + static_cast<std::ptrdiff_t>(first) * GlyphAtlas::Size);
}

// An instanced draw counts from instance 0, so a run that starts later in the buffer is reached by
// shifting the offsets of all attributes. Their order here must match the locations 0 to 9 in
// InterfaceVertexShader. The colours are bytes and get normalised, so that 255 arrives as 1.
void PointTo(std::size_t firstShape) {
    struct Attribute {
        GLint count;
        GLenum type;
        std::size_t offset;
    };
    constexpr std::size_t Colours = offsetof(Shape, colours);
    static constexpr Attribute Attributes[] = {
        {4, GL_FLOAT, offsetof(Shape, axes)}, {4, GL_FLOAT, offsetof(Shape, centre)},
        {4, GL_FLOAT, offsetof(Shape, uv)},   {4, GL_FLOAT, offsetof(Shape, numbers)},
        {4, GL_FLOAT, offsetof(Shape, more)}, {4, GL_FLOAT, offsetof(Shape, clip)},
        {4, GL_UNSIGNED_BYTE, Colours},       {4, GL_UNSIGNED_BYTE, Colours + 4},
        {4, GL_UNSIGNED_BYTE, Colours + 8},   {4, GL_UNSIGNED_BYTE, Colours + 12}};
    GLuint index = 0;
    for (const auto& attribute : Attributes) {
        const auto offset = firstShape * sizeof(Shape) + attribute.offset;
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, attribute.count, attribute.type, attribute.type == GL_UNSIGNED_BYTE, sizeof(Shape),
                              reinterpret_cast<const void*>(offset));
        // Moves on once per shape instead of once per corner; the shader makes the four corners
        // from gl_VertexID.
        glVertexAttribDivisor(index++, 1);
    }
}

void DrawShapes() {
    const auto& shapes = state->painter.Shapes();
    if (shapes.empty()) return;
    state->program.Use();
    for (std::size_t i = 0; i < state->matrices.size(); ++i) state->program.Set(CanvasNames[i], state->matrices[i]);
    glBindVertexArray(state->vertices);
    glBindBuffer(GL_ARRAY_BUFFER, state->buffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(shapes.size() * sizeof(Shape)), shapes.data(),
                 GL_STREAM_DRAW);
    // After painting, which may have added letters to the atlas, and before the first draw that
    // needs them.
    UploadLetters();
    BindTexture(IconsUnit, state->icons);

    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    // The shader's colours are already multiplied by their alpha.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // Shapes of a canvas lie in one plane and are ordered by drawing alone, so they leave no depth
    // that could hide the next ones.
    glDepthMask(GL_FALSE);
    for (const auto& run : state->painter.Runs()) {
        if (run.texture) BindTexture(ImageUnit, state->pictures.Of(run.texture));
        PointTo(run.first);
        glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, static_cast<GLsizei>(run.count));
        ++state->drawCalls;
    }
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
    glBindVertexArray(0);
}

void Gather(Canvas& canvas, const Mat4& toClip, float toPixels, bool snaps) {
    auto& painter = state->painter;
    // Takes the index that the matrix is about to get, so it must come before push_back.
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
    BindTexture(LettersUnit, state->letters);
    // A single level without smaller ones, to which the sampling below is limited as well.
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, GlyphAtlas::Size, GlyphAtlas::Size);
    SetSampling(GL_LINEAR, 0);
    UploadIcons();
}

void Interface::Stop() { state.reset(); }

namespace {

/// For how many pixels per unit the letters of a board are drawn. Drawn much finer than they are seen, they would fall
/// apart into dots; going in steps keeps the number of sizes small.
float FinenessOf(const Canvas& board, const View& view, int pixelHeight) {
    if (board.inHands) return Canvas::Scale();  // read like the screen itself
    constexpr float Finest = 2.5f, Steps = 2, MostHalvings = 4;
    const float away = glm::distance(view.position, board.Owner().Position());
    const float unit = board.UnitFrom(view.position) * std::abs(board.Owner().WorldScale().y);
    // Pixels that one unit covers on the screen. A unit of 0.01, a projection factor of 1.5, 1000
    // pixels of height and a distance of 5 give 1.5.
    const float seen = unit * view.viewToClip[1][1] * static_cast<float>(pixelHeight) * 0.5f / std::max(away, 0.01f);
    // Rounded down to half steps, so that letters are drawn a little finer than seen rather than
    // coarser: 1.5 lies 0.74 halvings below 2.5, which becomes 0.5 and a result of about 1.77. The
    // clamp below keeps the result between 2.5 / 16 and 2.5.
    const float halvings = std::floor(std::log2(Finest / std::max(seen, 1e-6f)) * Steps) / Steps;
    return Finest * std::exp2(-std::clamp(halvings, 0.0f, MostHalvings));
}

void DrawBoards(const View& view, int pixelHeight, bool inFront) {
    const Vec3 eye = view.position;
    std::vector<std::pair<float, Canvas*>> boards;
    for (auto* canvas : Canvas::Shown(Canvas::Space::World)) {
        const Vec3 away = canvas->Owner().Position() - eye;
        // Squared and negated, so that an ascending sort puts a board at distance 5 (-25) before
        // one at 3 (-9).
        if (canvas->inFront == inFront) boards.emplace_back(-glm::dot(away, away), canvas);
    }
    std::ranges::stable_sort(boards, {}, &std::pair<float, Canvas*>::first);  // the farthest first

    Clear();
    for (const auto& [distance, canvas] : boards) {
        // The shader has no room for another matrix, so what is gathered gets drawn first. That
        // also keeps the order from back to front.
        if (state->matrices.size() == CanvasNames.size()) {
            DrawShapes();
            Clear();
        }
        const float pixels = FinenessOf(*canvas, view, pixelHeight);
        // Graphics paint in pixels, while the board is placed in units: at 2.5 pixels per unit,
        // pixel 100 goes back to unit 40.
        const Mat4 toPixels = glm::scale(Mat4(1), Vec3(1 / pixels, 1 / pixels, 1));
        const Mat4 toClip = canvas->inHands ? view.worldToClip * view.worldToHands : view.worldToClip;
        Gather(*canvas, toClip * canvas->ToWorld(eye) * toPixels, pixels, false);
    }
    DrawShapes();
}

}  // namespace

void Interface::DrawWorld(const View& view, int pixelHeight) {
    if (!state) return;
    glEnable(GL_DEPTH_TEST);
    DrawBoards(view, pixelHeight, false);
}

void Interface::DrawInFront(const View& view, int pixelHeight) {
    if (!state) return;
    glDisable(GL_DEPTH_TEST);
    DrawBoards(view, pixelHeight, true);
}

void Interface::DrawScreen(int pixelWidth, int pixelHeight) {
    if (!state) return;
    Mat4 toClip(1);
    // Pixels count from the top left, downwards. On 800 by 600, (0, 0) goes to (-1, 1) and (400,
    // 300) to the middle.
    toClip[0][0] = 2.0f / static_cast<float>(pixelWidth);
    toClip[1][1] = -2.0f / static_cast<float>(pixelHeight);
    toClip[3] = Vec4(-1, 1, 0, 1);
    glDisable(GL_DEPTH_TEST);
    Clear();
    for (auto* canvas : Canvas::Shown(Canvas::Space::Screen)) {
        if (state->matrices.size() == CanvasNames.size()) {
            DrawShapes();
            Clear();
        }
        Gather(*canvas, toClip, Canvas::Scale(), true);
    }
    DrawShapes();
    // After the last drawing of the frame, when the pictures of the boards have been asked for
    // too.
    state->pictures.DropUnused();
    state->lastDrawCalls = std::exchange(state->drawCalls, 0);
}

int Interface::DrawCalls() { return state ? state->lastDrawCalls : 0; }

}  // namespace Engine
