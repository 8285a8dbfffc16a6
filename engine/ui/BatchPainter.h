#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/ui/GlyphAtlas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Painter.h"

namespace Engine {

/// Gathers everything that the canvases show as shapes of one kind: rectangles with a few numbers that the shader
/// understands. So boxes, letters and icons are drawn together.
class BatchPainter : public Painter {
public:
    enum class Kind { Box, Letter, Icon, Picture, Ring, Wedge };
    struct Shape {
        Vec4 axes;  // of one unit: right, down
        Vec2 centre;
        Vec2 half;     // size, in units
        Vec4 uv;       // for rings and wedges: radius, width, from, to
        Vec4 numbers;  // corner radius, border (wedges: gap), edge, softness of the shadow
        Vec4 more;     // fall of the shadow, kind, canvas; w is free
        Vec4 clip;
        std::array<std::uint32_t, 4> colours;  // fill, border, edge, shadow
    };
    /// Shapes in a row that need the same picture.
    struct Run {
        std::size_t first;
        std::size_t count;
        std::shared_ptr<const Texture> texture;
    };

    void Clear();
    /// What follows lies on that canvas; `toPixels` is how many pixels a unit has there.
    void BeginCanvas(int index, float toPixels, bool snapsToPixels);
    /// What follows belongs to that element.
    void BeginElement(const Element& element);
    const std::vector<Shape>& Shapes() const { return shapes; }
    const std::vector<Run>& Runs() const { return runs; }
    GlyphAtlas& Letters() { return letters; }

    void DrawBox(const Area& area, const BoxStyle& style) override;
    void DrawTexture(const Area& area, const std::shared_ptr<const Texture>& texture, const Area& part,
                     const Colour& colour, float cornerRadius) override;
    void DrawIcon(const Area& area, std::string_view icon, const Colour& colour) override;
    void DrawText(Vec2 origin, std::string_view line, const TextStyle& style) override;
    void DrawRing(Vec2 centre, float radius, float width, float from, float to, const Colour& colour) override;
    void DrawWedge(const Area& area, const WedgeStyle& style, const Colour& colour) override;
    void DrawLine(Vec2 from, Vec2 to, float width, const Colour& colour) override;

private:
    Shape& Add(Kind kind, const Area& area, const Colour& colour);
    std::uint32_t Faded(Colour colour) const;
    Area Snapped(const Area& area) const;
    bool IsCutOff(const Area& area) const;

    std::vector<Shape> shapes;
    std::vector<Run> runs;
    GlyphAtlas letters;
    Affine toPixels;
    Vec4 clip{0};
    float pixelsPerUnit = 1;
    float alpha = 1;
    int canvas = 0;
    bool snaps = true;
};

}  // namespace Engine
