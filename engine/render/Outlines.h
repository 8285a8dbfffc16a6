#pragma once

#include <map>

#include "engine/render/DrawList.h"
#include "engine/render/Material.h"
#include "engine/render/ProgramVariants.h"
#include "engine/render/Target.h"
#include "engine/render/View.h"

namespace Engine {

/// A line of even width along the silhouette of hovered things, wherever it can be seen.
class Outlines {
public:
    Outlines();
    void Clear();
    void Add(const Drawable& drawable, const GpuMesh& mesh, std::uint32_t bones, const View& view);
    /// Hands aren't part of what they reach for: no line is drawn over them.
    void AddHands(const Drawable& drawable, const GpuMesh& mesh, std::uint32_t bones);
    void Upload(Vec3 eye);
    /// Onto the finished picture. The depths of `world` say what is hidden; its colours are overwritten.
    void Draw(const View& view, const Target& world, const Target& onto);
    /// Where hands are seen, for effects that leave them out. Valid until the next picture is drawn.
    GLuint FindHands(const View& view, const Target& world);

private:
    /// Of hands, and of things as well when there is to be a line.
    void FindSilhouettes(const View& view, const Target& world, bool withThings);

    DrawList things{2};
    DrawList hands{2};
    std::map<std::uint32_t, Material> looks;  // by colour
    float width = 0;
    Vec2 from{1};  // what they cover, in clip space
    Vec2 to{-1};
    ProgramVariants silhouette;
    Program line;
    Target mask;
    GpuVertexArray nothing;
};

}  // namespace Engine
