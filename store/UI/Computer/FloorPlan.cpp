/*
 * Draws the rooms and the furniture as rectangles seen from above. Show first finds the area that
 * encloses all rooms, since Lay needs it for the scale and the centre. It then adds rooms,
 * furniture and numbers in that order, so that the numbers end up on top. Whatever is drawn is
 * remembered in `drawn` and destroyed by the next call.
 */
#include "store/UI/Computer/FloorPlan.h"

#include <algorithm>

#include "engine/core/Bounds.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/UI/Computer/FloorPlanRoom.h"

namespace Velmora::Game::Computer::UI {

using Engine::Vec2;

void FloorPlan::Show(const std::vector<Room>& rooms) {
    for (const auto& object : drawn) object->Destroy();
    drawn.clear();
    if (rooms.empty()) return;
    // Starts from a real room, so that the previous plan has no influence on the area.
    building = rooms.front().floor;
    for (const auto& room : rooms) {
        building.from = glm::min(building.from, room.floor.from);
        building.to = glm::max(building.to, room.floor.to);
    }
    std::vector<Engine::SceneObject*> numbers;
    for (const auto& room : rooms) {
        auto& object = roomPrefab->Make(&Owner());
        auto& shown = *object.Get<FloorPlanRoom>();
        shown.Show(room);
        Lay(object, room.floor);
        numbers.push_back(&shown.badge->Owner());
    }
    AddFurniture(rooms);
    for (auto* number : numbers) LayOnTop(*number);
}

/// Moves the number out of its room, which is drawn below the furniture.
void FloorPlan::LayOnTop(Engine::SceneObject& number) {
    // Has to be read before SetParent, while the parent is still the room.
    number.Get<Engine::Rect>()->anchoredPosition = number.Parent()->Get<Engine::Rect>()->anchoredPosition;
    number.SetParent(&Owner(), Engine::KeepPose::Local);
    // No longer a child of the room, the number must be destroyed on its own.
    drawn.emplace_back(number);
}

void FloorPlan::AddFurniture(const std::vector<Room>& rooms) {
    for (const auto* piece : Engine::Scenes::FindAll<Placeable>()) {
        const auto isInside = [place = piece->Owner().Position()](const Room& room) {
            // Only the piece's position counts, so furniture that juts out of an unlocked room is
            // still drawn whole.
            return room.state == OfficeUpgradeContentItem::State::Unlocked && room.floor.Contains(place);
        };
        if (piece->BoxColliders().empty() || std::ranges::none_of(rooms, isInside)) continue;
        auto bounds = piece->BoxColliders().front()->WorldBounds();
        for (const auto& box : piece->BoxColliders())
            if (box) bounds.Include(box->WorldBounds());
        Lay(piecePrefab->Make(&Owner()), {{bounds.min.x, bounds.min.z}, {bounds.max.x, bounds.max.z}});
    }
}

/// Places it to scale, with the plan centred.
void FloorPlan::Lay(Engine::SceneObject& object, const FloorArea& place) {
    const Vec2 room = Owner().Get<Engine::Rect>()->LayoutSize(), size = building.to - building.from;
    // The smaller ratio makes the whole building fit. A building of 20 by 10 in a space of 400 by
    // 300 gets min(20, 30) = 20.
    const float scale = std::min(room.x / size.x, room.y / size.y);
    const Vec2 shown = (place.to - place.from) * scale;
    // The distance between the two centres. In that building, a room from (0, 0) to (10, 10) lands
    // at (-100, 0), left of the middle.
    const Vec2 middle = ((place.from + place.to) - (building.from + building.to)) * 0.5f * scale;
    object.Get<Engine::Rect>()->At({0.5f, 0.5f}).Sized(shown.x, shown.y).anchoredPosition = middle;
    drawn.emplace_back(object);
}

}  // namespace Velmora::Game::Computer::UI
