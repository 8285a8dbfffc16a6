/*
 * Maps places of the world into a room's box, with the walls at -1 and 1, to tell which
 * switched-on room surrounds a place.
 */
#include "engine/render/RoomLight.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/render/RenderWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

void RoomLight::OnEnable() { RenderWorld::Get().rooms.push_back(this); }
void RoomLight::OnDisable() { std::erase(RenderWorld::Get().rooms, this); }

Mat4 RoomLight::FromWorld() const {
    // Takes -1..1 to the box: for x from 0 to 8, centre and half size are both 4, so 1 becomes 8.
    // A side of length 0 would leave nothing to invert.
    const Mat4 toRoom = glm::translate(Mat4(1), inside.Centre()) * glm::scale(Mat4(1), inside.Size() * 0.5f);
    return glm::inverse(Owner().ToWorld() * toRoom);
}

bool RoomLight::Surrounds(Vec3 place) const {
    const Vec3 within = glm::abs(Vec3(FromWorld() * Vec4(place, 1)));
    return std::max({within.x, within.y, within.z}) < 1;
}

const RoomLight* RoomLight::Around(Vec3 place) {
    const auto& rooms = RenderWorld::Get().rooms;
    // Where rooms overlap, the one switched on first wins.
    const auto found = std::ranges::find_if(rooms, [place](const auto* room) { return room->Surrounds(place); });
    return found == rooms.end() ? nullptr : *found;
}

}  // namespace Engine
