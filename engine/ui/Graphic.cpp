/*
 * Turns the fields of simple shapes into calls to Painter, within the area that the caller gives.
 * Only Box carries something from one painting to the next: the style it showed last, which
 * EasedStyle brings closer to the wanted one whenever the box is painted.
 */
#include "engine/ui/Graphic.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Texture.h"
#include "engine/scene/Time.h"
#include "engine/ui/Painter.h"

namespace Engine {
namespace {

BoxStyle Mix(const BoxStyle& from, const BoxStyle& to, float share) {
    BoxStyle mixed = to;
    for (const auto part : {&BoxStyle::fill, &BoxStyle::border, &BoxStyle::edge, &BoxStyle::shadow}) {
        // A colour that comes or goes only changes its alpha, or black would shine through.
        const Colour start = (from.*part).a > 0 ? from.*part : (to.*part).WithAlpha(0);
        // The same in the other direction: a part that goes keeps its old colour while its alpha
        // falls to 0.
        const Colour end = (to.*part).a > 0 ? to.*part : start.WithAlpha(0);
        mixed.*part = Colour::Lerp(start, end, share);
    }
    for (const auto part : {&BoxStyle::radius, &BoxStyle::borderWidth, &BoxStyle::edgeHeight}) {
        mixed.*part = Lerp(from.*part, to.*part, share);
    }
    return mixed;
}

}  // namespace

const BoxStyle& Box::EasedStyle() const {
    // Takes the style at once if there is no easing, nothing was shown before, or the frame lasted
    // as long as the whole easing.
    if (easing <= 0 || !shown || Time::UnscaledDelta() >= easing) return shown.emplace(style);
    if (*shown == style) return style;
    // Covers a share of what is left: at 0.02 seconds a frame and an easing of 0.12 it is half
    // each time. This alone would never arrive, so the style is taken whole once the difference
    // cannot be seen.
    shown = Mix(*shown, style, std::min(1.0f, Time::UnscaledDelta() * 3 / easing));
    const auto close = [](const Colour& a, const Colour& b) { return a.ToRgba8() == b.ToRgba8(); };
    if (close(shown->fill, style.fill) && std::abs(shown->edgeHeight - style.edgeHeight) < 0.1f) shown = style;
    return *shown;
}

void Box::Paint(Painter& painter, const Area& area) const {
    if (fillAmount <= 0) return;
    Area shown = area;
    if (fillAmount < 1) {
        // Its ends stay round, however little there is: at last it is a dot that shrinks.
        const float width = area.Size().x * fillAmount;
        // Once the width is less than the height, the height shrinks with it: 100 by 20 at 0.1
        // becomes 10 by 10.
        const float spare = std::max(0.0f, area.Size().y - width) / 2;
        shown = {{area.min.x, area.min.y + spare}, {area.min.x + width, area.max.y - spare}};
    }
    BoxStyle tinted = EasedStyle();
    for (Colour* part : {&tinted.fill, &tinted.border, &tinted.edge, &tinted.shadow}) {
        *part = {part->r * colour.r, part->g * colour.g, part->b * colour.b, part->a * colour.a};
    }
    painter.DrawBox(shown, tinted);
}

Vec2 Image::PreferredSize() const {
    if (texture) return {texture->Width(), texture->Height()};
    return icon.empty() ? Vec2(0) : Vec2(24);
}

void Image::Paint(Painter& painter, const Area& area) const {
    if (!texture && icon.empty()) return;
    Area shown = area;
    const Vec2 own = texture ? Vec2(texture->Width(), texture->Height()) : Vec2(1);
    if (keepAspect && own.x > 0 && own.y > 0) {
        // The smaller scale lets the whole picture fit: 200 by 100 in a square of 100 becomes 100
        // by 50, centred. Icons count as square.
        const Vec2 half = own * std::min(area.Size().x / own.x, area.Size().y / own.y) * 0.5f;
        shown = {area.Centre() - half, area.Centre() + half};
    }
    if (texture) painter.DrawTexture(shown, texture, {Vec2(0), Vec2(1)}, colour, cornerRadius);
    else painter.DrawIcon(shown, icon, colour);
}

void Stitches::Paint(Painter& painter, const Area& area) const {
    constexpr float Stitch = 9, Step = 15;
    const Vec2 size = area.Size();
    const int axis = size.x >= size.y ? 0 : 1;
    BoxStyle thread;
    thread.fill = colour;
    thread.radius = size[1 - axis] * 0.5f;
    // The last stitch needs no gap after it, so one gap is added before dividing: a length of 100
    // gives 106 / 15, so 7 stitches, which take 99. The spare 1 is split between both ends.
    const int count = std::max(1, ToInt((size[axis] + Step - Stitch) / Step));
    const float spare = size[axis] - (static_cast<float>(count) * Step - (Step - Stitch));
    for (int i = 0; i < count; ++i) {
        Area stitch = area;
        stitch.min[axis] += spare * 0.5f + static_cast<float>(i) * Step;
        stitch.max[axis] = stitch.min[axis] + Stitch;
        painter.DrawBox(stitch, thread);
    }
}

void Ring::Paint(Painter& painter, const Area& area) const {
    const float radius = std::min(area.Size().x, area.Size().y) * 0.5f;
    painter.DrawRing(area.Centre(), radius, width, 0, 1, track);
    if (fillAmount > 0) painter.DrawRing(area.Centre(), radius, width, 0, Clamp01(fillAmount), colour);
}

void Wedge::Paint(Painter& painter, const Area& area) const { painter.DrawWedge(area, style, colour); }

}  // namespace Engine
