/*
 * Collects what elements draw as a list of shapes, cut into runs that have at most one picture
 * texture each. BeginCanvas sets the scale, and BeginElement, which needs it, sets the transform,
 * clip and opacity for the Draw calls that follow. Those go through Add, which fills in what all
 * kinds share, and then set what their kind needs; `uv` and `numbers` mean different things for
 * different kinds. Shapes keep the order of the calls. Centres and clips are in pixels, half sizes
 * in units, with the axes leading from one to the other.
 */
#include "engine/ui/BatchPainter.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/Graphic.h"
#include "engine/ui/Icons.h"

namespace Engine {

void BatchPainter::Clear() {
    shapes.clear();
    runs.clear();
    letters.Tidy();
}

void BatchPainter::BeginCanvas(int index, float pixels, bool snapsToPixels) {
    canvas = index;
    pixelsPerUnit = pixels;
    snaps = snapsToPixels;
}

void BatchPainter::BeginElement(const Element& element) {
    // The right-hand side applies first: from the element to the canvas, then to pixels.
    toPixels = Affine{{pixelsPerUnit, 0}, {0, pixelsPerUnit}, {}} * element.toCanvas;
    clip = Vec4(element.clip.min, element.clip.max) * pixelsPerUnit;
    alpha = element.alpha;
}

std::uint32_t BatchPainter::Faded(Colour colour) const {
    colour.a *= alpha;
    return colour.ToRgba8();
}

/// Edges on whole pixels are sharp; while something turns or grows, nobody looks that closely.
Area BatchPainter::Snapped(const Area& area) const {
    // Needs the axes to be exactly the canvas's own. Any turn or scale of the element leaves the
    // area as it is.
    if (!snaps || toPixels.x != Vec2(pixelsPerUnit, 0) || toPixels.y != Vec2(0, pixelsPerUnit)) return area;
    // Edges are rounded one by one, so boxes that share an edge still do afterwards. At 1.5 pixels
    // per unit and origin 0, an edge at 1.2 lies at 1.8, rounds to 2 and goes back as 1.33 units,
    // because Add will apply the transform again.
    const Vec2 min = glm::round(toPixels.Point(area.min)), max = glm::round(toPixels.Point(area.max));
    return {(min - toPixels.origin) / pixelsPerUnit, (max - toPixels.origin) / pixelsPerUnit};
}

/// True for what is scrolled out of sight, for instance.
bool BatchPainter::IsCutOff(const Area& area) const {
    const Vec2 half = area.Size() * 0.5f;
    // Half the size of the upright box around the turned area. After a quarter turn at scale 1,
    // half sizes of 10 and 2 reach 2 across and 10 down.
    const Vec2 reach = glm::abs(toPixels.x) * half.x + glm::abs(toPixels.y) * half.y;
    const Vec2 middle = toPixels.Point(area.Centre());
    return middle.x + reach.x <= clip.x || middle.y + reach.y <= clip.y || middle.x - reach.x >= clip.z ||
           middle.y - reach.y >= clip.w;
}

BatchPainter::Shape& BatchPainter::Add(Kind kind, const Area& area, const Colour& colour) {
    // Shapes without a picture join the last run, whatever its texture, so they don't split it.
    if (runs.empty()) runs.push_back({0, 0, nullptr});
    ++runs.back().count;
    auto& shape = shapes.emplace_back();
    shape.axes = Vec4(toPixels.x, toPixels.y);
    shape.centre = toPixels.Point(area.Centre());
    shape.half = area.Size() * 0.5f;
    // The kind and the canvas travel as floats in the shape itself, so one run can mix kinds and
    // canvases.
    shape.more = Vec4(0, static_cast<float>(kind), static_cast<float>(canvas), 0);
    shape.clip = clip;
    shape.colours = {Faded(colour), 0, 0, 0};
    return shape;
}

void BatchPainter::DrawBox(const Area& area, const BoxStyle& style) {
    if (alpha <= 0) return;
    const Area shown = Snapped(area);
    auto& shape = Add(Kind::Box, shown, style.fill);
    // Corners can't be rounder than half the shorter side: a 20 by 10 box with radius 8 gets 5.
    const float roundest = std::min(shape.half.x, shape.half.y);
    shape.numbers = Vec4(std::min(style.radius, roundest), style.borderWidth, style.edgeHeight, style.shadowSoftness);
    shape.more.x = style.shadowY;
    shape.colours = {Faded(style.fill), Faded(style.border), Faded(style.edge), Faded(style.shadow)};
}

void BatchPainter::DrawTexture(const Area& area, const std::shared_ptr<const Texture>& texture, const Area& part,
                               const Colour& colour, float cornerRadius) {
    if (alpha <= 0 || !texture || IsCutOff(area)) return;  // each picture costs a draw call
    // A run without a texture takes this one, as its earlier shapes use none. Box, picture A,
    // icon, picture A, picture B make two runs, of four shapes and one.
    if (runs.empty() || (runs.back().texture && runs.back().texture != texture)) {
        // Starts with a count of 0, because Add counts the shape.
        runs.push_back({shapes.size(), 0, texture});
    }
    runs.back().texture = texture;
    auto& shape = Add(Kind::Picture, Snapped(area), colour);
    shape.uv = Vec4(part.min, part.max);
    shape.numbers.x = std::min({cornerRadius, shape.half.x, shape.half.y});
}

void BatchPainter::DrawIcon(const Area& area, std::string_view icon, const Colour& colour) {
    if (alpha <= 0) return;
    const auto place = Icons::Find(icon);
    if (!place) return;
    auto& shape = Add(Kind::Icon, Snapped(area), colour);
    shape.uv = Vec4(place->min, place->max);
}

void BatchPainter::DrawText(Vec2 origin, std::string_view line, const TextStyle& style) {
    if (alpha <= 0) return;
    const Vec2 start = toPixels.Point(origin);
    // Scaled text still counts as exact, turned or mirrored text doesn't.
    const bool exact = snaps && toPixels.IsUpright();
    float pen = 0;  // units
    while (!line.empty()) {
        const char32_t letter = Fonts::TakeLetter(line);
        const float advance = Fonts::Find(letter, style.bold).advance * style.size;
        Vec2 at = start + toPixels.x * pen;
        int quarter = 0;
        if (exact) {
            // Rounds to quarter pixels, then splits off the whole pixel. 10.3 becomes 10.25: pixel
            // 10, quarter 1. 10.9 becomes 11: pixel 11, quarter 0. The quarter goes into the
            // letter's lookup, so spacing stays finer than a pixel.
            const float left = std::floor(at.x * 4 + 0.5f) * 0.25f;
            quarter = static_cast<int>((left - std::floor(left)) * 4);
            at = {std::floor(left), std::round(at.y)};
        }
        // The size leaves out the element's own scale, which the shape's axes add.
        const auto& place = letters.Find(letter, style.size * pixelsPerUnit, style.bold, style.italic, quarter);
        // A letter without a picture, such as a space, just moves the pen.
        if (place.size.x > 0) {
            auto& shape = Add(Kind::Letter, {Vec2(0), place.size / pixelsPerUnit}, style.colour);
            const Vec2 middle = (place.offset + place.size * 0.5f) / pixelsPerUnit;
            // Replaces the centre from Add, which was given an area at 0 for its size alone. The
            // offset is in pixels, hence the division above.
            shape.centre = at + toPixels.Vector(middle);
            shape.uv = Vec4(place.uv.min, place.uv.max);
        }
        pen += advance;
    }
}

void BatchPainter::DrawRing(Vec2 centre, float radius, float width, float from, float to, const Colour& colour) {
    if (alpha <= 0) return;
    auto& shape = Add(Kind::Ring, {centre - radius, centre + radius}, colour);
    // The stroke lies inside the radius: radius 10 and width 4 give a middle line at 8 and 2 to
    // either side.
    shape.uv = Vec4(radius - width * 0.5f, width * 0.5f, from, to);
}

void BatchPainter::DrawWedge(const Area& area, const WedgeStyle& style, const Colour& colour) {
    if (alpha <= 0) return;
    auto& shape = Add(Kind::Wedge, area, colour);
    const float half = style.width * 0.5f;
    // As with the ring: an area of 40 by 40 and width 10 give a middle line at 15 and 5 to either
    // side.
    shape.uv = Vec4(std::min(shape.half.x, shape.half.y) - half, half, style.from, style.to);
    shape.numbers = Vec4(std::min(style.radius, half), style.gap, 0, 0);
}

void BatchPainter::DrawLine(Vec2 from, Vec2 to, float width, const Colour& colour) {
    if (alpha <= 0) return;
    const float length = glm::distance(from, to), round = width * 0.5f;
    // A line without length has no direction. Any will do, since it comes out as a round dot.
    const Vec2 along = length > 0 ? (to - from) / length : Vec2(1, 0);
    // Half the width is added at both ends for the round caps: length 10 and width 4 give half
    // sizes of 7 and 2 with radius 2.
    const Vec2 half(length * 0.5f + round, round), middle = (from + to) * 0.5f;
    auto& shape = Add(Kind::Box, {middle - half, middle + half}, colour);
    // The box was laid out level; new axes turn it about its centre into the line's direction.
    shape.axes = Vec4(toPixels.Vector(along), toPixels.Vector({-along.y, along.x}));
    shape.numbers.x = round;
}

}  // namespace Engine
