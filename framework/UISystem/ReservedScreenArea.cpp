/*
 * Finds free room on the screen for floating elements. Enabled panels stand in one shared list.
 * NearestFree turns each panel that ranks before the asker into an area closed to the new
 * element's middle, sized by what Shown returns, then tries the points where the edges of those
 * areas and the wanted place line up. Nothing is kept between calls, so an element whose
 * surroundings move has to ask again.
 */
#include "framework/UISystem/ReservedScreenArea.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "engine/app/Application.h"
#include "engine/core/Static.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/UISystem/SafeArea.h"

namespace Trekmont::UISystem {

using Engine::Area;
using Engine::Vec2;

namespace {

Engine::Static<std::vector<Engine::Ref<ReservedScreenArea>>> panels;

// A point on the edge, or up to 0.01 pixels inside it, doesn't count as inside. The places tried
// lie exactly on such edges, and rounding could otherwise rule them out.
bool LiesIn(const Area& area, Vec2 point) {
    constexpr float Touching = 0.01f;
    const Vec2 deep = glm::min(point - area.min, area.max - point);
    return std::min(deep.x, deep.y) > Touching;
}

}  // namespace

void ReservedScreenArea::OnEnable() { panels->emplace_back(*this); }
void ReservedScreenArea::OnDisable() { std::erase(*panels, this); }

// 0 means that the panel takes no room: it has no enabled canvas, or stands in the world beyond
// legibleFrom from the main camera. Otherwise it is the product of the alphas of all canvas groups
// from its own object up to the root.
float ReservedScreenArea::Shown() const {
    const auto* canvas = Owner().GetInParents<Engine::Canvas>();
    if (!canvas || !canvas->Enabled()) return 0;
    const auto* eye = canvas->space == Engine::Canvas::Space::World ? Engine::Camera::Main() : nullptr;
    if (eye && glm::distance(eye->Owner().Position(), Owner().Position()) > legibleFrom) return 0;
    float alpha = 1;
    for (const auto* object = &Owner(); object; object = object->Parent())
        if (const auto* group = object->Get<Engine::CanvasGroup>()) alpha *= group->alpha;
    return alpha;
}

/// The nearest place is straight beside, above or below the wanted one, or in a corner between two panels.
std::optional<Vec2> ReservedScreenArea::NearestFree(Vec2 wanted, Vec2 size, Rank rank, const Area& within) {
    constexpr float Gap = 12;
    const Vec2 edge{8 + SafeArea::Inset(), 8};
    const float unit = Engine::Canvas::Scale();
    const Vec2 half = size * 0.5f, inside = half + edge * unit;
    const Vec2 least = glm::max(inside, within.min);
    // Never below `least`, even when the element is larger than the room, as a clamp needs its
    // bounds in order.
    const Vec2 most = glm::max(least, glm::min(Engine::Application::ScreenPixels() - inside, within.max));
    const Vec2 place = glm::clamp(wanted, least, most);

    std::vector<Area> taken;  // where the middle of the new element can't go
    std::vector<float> columns{place.x}, rows{place.y};
    for (const auto& panel : *panels) {
        const float shown = panel->rank < rank ? panel->Shown() : 0;
        const Area room = shown > 0 ? AreaOnScreen(*panel->Owner().Get<Engine::Rect>()) : Area();
        if (std::min(room.Size().x, room.Size().y) <= 0) continue;
        // A panel of 200 x 100 around (500, 300) and an element of 100 x 40 give, at scale 1, a
        // reach of (162, 82), so x from 338 to 662 and y from 218 to 382 are closed. Half faded,
        // the reach is (81, 41).
        const Vec2 reach = (room.Size() * 0.5f + half + Gap * unit) * shown;  // given back bit by bit as it fades
        const Area& area = taken.emplace_back(Area{room.Centre() - reach, room.Centre() + reach});
        columns.insert(columns.end(), {area.min.x, area.max.x});
        rows.insert(rows.end(), {area.min.y, area.max.y});
    }
    std::optional<Vec2> nearest;
    float way = std::numeric_limits<float>::max();
    for (const float x : columns) {
        for (const float y : rows) {
            const Vec2 point(x, y);
            const float further = glm::distance(point, place);
            // Of two places equally far away the first one stays. In the example above, wanting
            // (500, 300) gives (500, 218), not (500, 382).
            if (further >= way || point != glm::clamp(point, least, most)) continue;
            if (std::ranges::any_of(taken, [point](const Area& area) { return LiesIn(area, point); })) continue;
            nearest = point;
            way = further;
        }
    }
    return nearest;
}

}  // namespace Trekmont::UISystem
