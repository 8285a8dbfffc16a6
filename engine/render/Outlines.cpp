#include "engine/render/Outlines.h"

#include <algorithm>

#include "engine/render/Drawable.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Shaders.h"

namespace Engine {

Outlines::Outlines()
    : silhouette("silhouette", Shaders::WorldVertex, Shaders::SilhouetteFragment, Skinned),
      line("outline", Shaders::ScreenVertex, Shaders::OutlineFragment),
      nothing(MakeName(glGenVertexArrays)) {}

void Outlines::Clear() {
    things.Clear();
    hands.Clear();
    width = 0;
    from = Vec2(1);
    to = Vec2(-1);
}

void Outlines::Add(const Drawable& drawable, const GpuMesh& mesh, std::uint32_t bones, const View& view) {
    const auto& renderer = drawable.renderer;
    auto& look = looks.try_emplace(renderer.outline.ToRgba8(), "outline").first->second;
    look.tint = renderer.outline;
    for (std::size_t part = 0; part < mesh.parts.size(); ++part) {
        const auto shading = mesh.parts[part].shading;
        if (shading != Shading::Halo && shading != Shading::Shade) things.Add(mesh, part, drawable, look, 0, bones);
    }
    width = std::max(width, renderer.outlineWidth);
    for (int corner = 0; corner < 8; ++corner) {
        const auto pick = [&](int axis) {
            return (corner >> axis & 1 ? drawable.bounds.max : drawable.bounds.min)[axis];
        };
        const Vec4 clip = view.worldToClip * Vec4(pick(0), pick(1), pick(2), 1);
        // A corner behind the eye may be anywhere on the picture.
        const bool ahead = clip.w > 0.01f;
        from = ahead ? glm::min(from, Vec2(clip) / clip.w) : Vec2(-1);
        to = ahead ? glm::max(to, Vec2(clip) / clip.w) : Vec2(1);
    }
}

void Outlines::AddHands(const Drawable& drawable, const GpuMesh& mesh, std::uint32_t bones) {
    constexpr Colour NoLine{0, 0, 0, 1};
    auto& look = looks.try_emplace(NoLine.ToRgba8(), "no outline").first->second;
    look.tint = NoLine;
    for (std::size_t part = 0; part < mesh.parts.size(); ++part) hands.Add(mesh, part, drawable, look, 0, bones);
}

void Outlines::Upload(Vec3 eye) {
    for (auto* list : {&things, &hands}) {
        list->SortFrontToBack(eye);
        list->Upload();
    }
}

void Outlines::Draw(const View& view, const Target& world, const Target& onto) {
    if (width <= 0) return;
    FindSilhouettes(view, world, true);

    const Vec2 size(onto.Width(), onto.Height());
    const float pixels = std::max(1.0f, width * size.y / 720.0f);
    const Vec2 least = glm::clamp((from * 0.5f + 0.5f) * size - pixels - 2.0f, Vec2(0), size);
    const Vec2 most = glm::clamp((to * 0.5f + 0.5f) * size + pixels + 2.0f, Vec2(0), size);
    // The line reads the mask beyond these limits, so the mask itself is drawn without them.
    glEnable(GL_SCISSOR_TEST);
    glScissor(ToInt(least.x), ToInt(least.y), ToInt(most.x - least.x), ToInt(most.y - least.y));
    onto.Bind();
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    line.Use();
    line.Set("reach", Vec2(pixels) / size);
    BindTexture(ImageUnit, mask.ColourTexture());
    glBindVertexArray(nothing);
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glDisable(GL_BLEND);
    glDisable(GL_SCISSOR_TEST);
}

GLuint Outlines::FindHands(const View& view, const Target& world) {
    FindSilhouettes(view, world, false);
    return mask.ColourTexture();
}

void Outlines::FindSilhouettes(const View& view, const Target& world, bool withThings) {
    world.Bind();
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    glEnable(GL_DEPTH_TEST);
    glDepthMask(GL_FALSE);
    glDepthFunc(GL_ALWAYS);
    if (withThings) {
        // Hidden parts are black, so that no line follows the edge of what is in front of them.
        glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_TRUE);
        things.Draw(silhouette, view.worldToClip);
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
        // The things themselves are in the depths already. What is seen edge on mustn't come further forward than the
        // rest, or dots of it would show through what hides it.
        glDepthFunc(GL_LEQUAL);
        glEnable(GL_POLYGON_OFFSET_FILL);
        glPolygonOffset(0, -2);
        things.Draw(silhouette, view.worldToClip);
        glDisable(GL_POLYGON_OFFSET_FILL);
        glDepthFunc(GL_ALWAYS);
    }
    hands.Draw(silhouette, view.worldToClip);  // nothing is in front of them
    glDepthMask(GL_TRUE);
    glDepthFunc(GL_LESS);
    glDisable(GL_DEPTH_TEST);

    mask.Fit(world.Width(), world.Height(), Target::Colour);
    world.CopyColour(mask);
}

}  // namespace Engine
