/*
 * Draws each frame into an offscreen target, brings it to the window plainly or through the look
 * shader, and puts the interface on top. The painter, the world's target and the look shader live
 * in `state`, which exists between Start and Stop; the drawing functions return early without it.
 * DrawFrame paints the world at the scaled resolution, and ShowOnScreen then stretches it to the
 * window's size. Photograph runs Draw and Read in turn on a target of its own, so a camera's
 * picture can be had without showing it.
 */
#include "engine/render/Renderer.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <string_view>

#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/render/Camera.h"
#include "engine/render/CameraRig.h"
#include "engine/render/DrawCount.h"
#include "engine/render/Drawable.h"
#include "engine/render/Light.h"
#include "engine/render/PostVolume.h"
#include "engine/render/ProgramVariants.h"
#include "engine/render/RenderTexture.h"
#include "engine/render/RenderWorld.h"
#include "engine/render/Shaders.h"
#include "engine/render/Texture.h"
#include "engine/render/WorldPainter.h"
#include "engine/scene/Time.h"
#include "engine/ui/Interface.h"
#include "engine/ui/WorldCover.h"

namespace Engine {
namespace {

// Its members make OpenGL objects when constructed, so it must be created and destroyed while the
// context is current.
struct State {
    WorldPainter painter;
    Target world;
    ProgramVariants looking{"look", Shaders::ScreenVertex, Shaders::LookFragment, HandsApart};
    GpuVertexArray nothing{MakeName(glGenVertexArrays)};  // the covering triangle has no data
    int width = 0;
    int height = 0;
    std::vector<std::weak_ptr<Target>> lent;  // to RenderTextures
};
std::unique_ptr<State> state;

/// Divides a colour by its alpha, which it comes multiplied with.
void Unpremultiply(std::uint8_t* pixel) {
    // A colour of 64 with alpha 128 becomes 127. Alpha 0 is left alone, as nothing can be divided
    // by it, and the limit of 255 catches colours brighter than their alpha allows.
    for (int i = 0; pixel[3] > 0 && i < 3; ++i)
        pixel[i] = static_cast<std::uint8_t>(std::min(pixel[i] * 255 / pixel[3], 255));
}

/// The framebuffer in use, rows from the top.
std::shared_ptr<Texture> ReadPixels(int width, int height, bool isCutOut = false) {
    auto picture = std::make_shared<Texture>(width, height);
    std::vector<std::uint8_t> upsideDown(picture->Pixels().size());
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, upsideDown.data());
    const std::size_t row = std::size_t{4} * width;
    // OpenGL's first row is the lowest, so with height 3, row 0 comes from row 2.
    for (int y = 0; y < height; ++y) {
        std::memcpy(&picture->Pixels()[y * row], &upsideDown[(height - 1 - y) * row], row);
    }
    for (std::size_t i = 0; i < picture->Pixels().size(); i += 4) {
        if (isCutOut) Unpremultiply(&picture->Pixels()[i]);
        else picture->Pixels()[i + 3] = 255;  // see-through things are blended in already
    }
    return picture;
}

void ShowAsItIs(int width, int height) {
    const auto& world = state->world;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, world.Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, world.Width(), world.Height(), 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, width, height);
}

void ShowWith(const PostProcessSettings& look, int width, int height) {
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, width, height);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_BLEND);
    glBindVertexArray(state->nothing);
    const auto& program = state->looking.With(look.sparesHands ? unsigned{HandsApart} : 0);
    program.Use();
    // Neutral settings become factors of 1. An exposure of 1 doubles the light, a saturation of -1
    // gives 0, and lower ones stay at 0.
    program.Set("light", Vec4(look.filter * std::exp2(look.exposure), std::max(0.0f, 1 + look.saturation)));
    program.Set("lens", Vec4(std::max(0.0f, 1 + look.contrast), look.vignette, look.chromaticAberration, look.blur));
    program.Set("aspect", static_cast<float>(width) / static_cast<float>(height));
    BindTexture(ImageUnit, state->world.ColourTexture());
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glEnable(GL_DEPTH_TEST);
}

void ShowOnScreen(const PostProcessSettings& look, int width, int height) {
    // The default look changes nothing, so a plain copy can replace the shader pass.
    if (look == PostProcessSettings()) ShowAsItIs(width, height);
    else ShowWith(look, width, height);
}

/// A covered world is still drawn now and then, so that its pictures and shaders are ready when the cover lifts.
bool IsWorldDue() {
    constexpr int Rarely = 10;
    return !WorldCover::HidesWorld() || Time::FrameCount() % Rarely == 0;
}

}  // namespace

void Renderer::Start() {
    if (state) return;
    state = std::make_unique<State>();
    Interface::Start();
}

void Renderer::Stop() {
    if (!state) return;
    Interface::Stop();
    for (auto* drawable : RenderWorld::Get().drawables) drawable->Release();
    // RenderTextures may outlive the renderer, so their targets are emptied here, before the state
    // goes. The pointers are weak: for a RenderTexture that is gone already, lock returns none.
    for (const auto& lent : state->lent)
        if (const auto target = lent.lock()) *target = Target();
    state.reset();
}

bool Renderer::IsRunning() { return state != nullptr; }

bool Renderer::HasGraphicsCard() {
    // Before Start there may be no context to ask for a name, so the answer is true.
    if (!state || assumesGraphicsCard) return true;
    const std::string_view name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    constexpr std::string_view Software[] = {"llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer",
                                             "Microsoft Basic Render"};
    // A match anywhere in the name counts, as drivers put versions and other details around it.
    return std::ranges::none_of(Software, [name](auto part) { return name.find(part) != std::string_view::npos; });
}

void Renderer::DrawFrame(int pixelWidth, int pixelHeight) {
    if (!state || pixelWidth <= 0 || pixelHeight <= 0) return;
    state->width = pixelWidth;
    state->height = pixelHeight;
    DrawCount::stats = {};
    const float scale = std::clamp(Quality().resolutionScale, 0.25f, 2.0f);
    // 1080 pixels at a scale of 0.5 become 540. At least 1 remains, so that the target is never
    // empty.
    const auto scaled = [scale](int pixels) { return std::max(1, RoundToInt(static_cast<float>(pixels) * scale)); };
    state->world.Fit(scaled(pixelWidth), scaled(pixelHeight), Target::Colour);
    const auto look = Quality().effects ? PostVolume::Sum() : PostProcessSettings();
    if (const auto* camera = Camera::Main(); camera && IsWorldDue()) {
        const float aspect = static_cast<float>(pixelWidth) / static_cast<float>(pixelHeight);
        const View view = CameraRig::ViewOf(*camera, aspect);
        state->painter.Paint(view, state->world);
        if (look.sparesHands) state->painter.BindHands(view);
    } else {
        // Without a main camera, or under a cover on a frame that isn't due, nothing is painted
        // over the target's last picture, so it is filled with the background colour.
        const Vec3 sky = Lighting::Current().background;
        state->world.Bind();
        glClearColor(sky.r, sky.g, sky.b, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    ShowOnScreen(look, pixelWidth, pixelHeight);
    Interface::DrawScreen(pixelWidth, pixelHeight);
    DrawCount::stats.drawCalls += Interface::DrawCalls();
}

RenderQuality& Renderer::Quality() {
    static Static<RenderQuality> quality;
    return *quality;
}

const RenderStats& Renderer::Stats() { return DrawCount::stats; }

std::shared_ptr<Texture> Renderer::Capture() {
    // Width 0 means that no frame has been drawn since Start.
    if (!state || state->width == 0) return nullptr;
    // Once shown, a frame's pixels belong to the screen: drawing it again is the only sure way to read them.
    DrawFrame(state->width, state->height);
    if (const GLenum error = glGetError()) Log::Error("OpenGL refused something: " + std::to_string(error));
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    return ReadPixels(state->width, state->height);
}

// The film's target goes with it at the end. Its entry in `lent` expires and is dropped when Draw
// next makes a target.
std::shared_ptr<Texture> Renderer::Photograph(const Camera& camera, int width, int height) {
    RenderTexture film(width, height);
    Draw(camera, film);
    return Read(film);
}

std::shared_ptr<Texture> Renderer::Photograph(const Camera& camera, int width, int height, Lighting light) {
    light.hasBackground = false;
    // A player's exposure of 1 divides the light's by 2, to cancel the doubling that it stands
    // for.
    light.exposure /= std::exp2(Quality().exposure);
    // Draw reads the current light, so it is exchanged for the length of the shot. `light` holds
    // the old one meanwhile, and the second swap puts it back.
    std::swap(Lighting::Current(), light);
    auto photo = Photograph(camera, width, height);
    std::swap(Lighting::Current(), light);
    return photo;
}

void Renderer::Draw(const Camera& camera, RenderTexture& onto) {
    if (!state || onto.width <= 0 || onto.height <= 0) return;
    if (!onto.target) {
        std::erase_if(state->lent, [](const auto& lent) { return lent.expired(); });
        onto.target = std::make_shared<Target>();
        state->lent.push_back(onto.target);
    }
    onto.target->Fit(onto.width, onto.height, Target::Colour);
    // Noted now, since the light may have changed by the time Read runs, which divides the colours
    // by alpha if this is set.
    onto.isCutOut = !Lighting::Current().hasBackground;
    const float aspect = static_cast<float>(onto.width) / static_cast<float>(onto.height);
    state->painter.Paint(CameraRig::ViewOf(camera, aspect), *onto.target);
}

std::shared_ptr<Texture> Renderer::Read(const RenderTexture& picture) {
    if (!state || !picture.target || !picture.target->Frame()) return nullptr;
    picture.target->Bind();
    return ReadPixels(picture.width, picture.height, picture.isCutOut);
}

}  // namespace Engine
