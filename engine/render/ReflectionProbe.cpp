#include "engine/render/ReflectionProbe.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Light.h"
#include "engine/render/RenderWorld.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

using Picture = ReflectionProbe::Picture;

float Brightness(Vec3 colour) { return glm::dot(colour, Vec3(0.2126f, 0.7152f, 0.0722f)); }

/// The horizon divides the two halves sharply, as it does on polished things.
Vec3 OutOfDoors(const Lighting& light, Vec3 way, float blur) {
    constexpr float Sky = 2.3f, Ground = 0.32f, Glow = 0.5f;
    const Vec3 sky = glm::mix(light.fog, light.skyUp, std::sqrt(Clamp01(way.y))) * Sky;
    const float edge = 0.03f + 0.6f * blur;
    const float near = std::pow(Clamp01(glm::dot(way, Normalized(light.toSun))), 14 - 12 * blur);  // to the sun
    const Vec3 seen =
        glm::mix(light.skyDown * Ground, sky + light.sun * (Glow * near), glm::smoothstep(-edge, edge, way.y));
    return seen / std::max(Brightness(light.skyUp + light.skyDown) * 0.5f, 0.01f);
}

/// A light ceiling, a darker floor, and the day in the windows.
Vec3 InRoom(const RoomLight& room, Vec3 place, Vec3 way, float blur) {
    constexpr float Ceiling = 1.5f, Floor = 0.5f, Day = 4.5f;
    const Vec3 farthest(9, 2, 9);  // from the eye: some rooms are only told by the wall with their windows
    const Vec3 from = glm::clamp(room.Owner().PointToLocal(place), room.inside.min, room.inside.max);
    const Vec3 least = glm::max(room.inside.min, from - farthest), most = glm::min(room.inside.max, from + farthest);
    const Vec3 ahead = room.Owner().VectorToLocal(way);
    float distance = glm::length(most - least);
    for (int axis = 0; axis < 3; ++axis) {
        if (std::abs(ahead[axis]) > 1e-4f)
            distance = std::min(distance, ((ahead[axis] > 0 ? most : least)[axis] - from[axis]) / ahead[axis]);
    }
    const Vec3 wall = from + ahead * distance;
    const float edge = 0.05f + distance * blur;
    float open = 0;
    for (const auto& pane : room.panes) {
        const Vec2 inside = glm::smoothstep(pane.min - edge, pane.min + edge, Vec2(wall)) *
                            (1.0f - glm::smoothstep(pane.max - edge, pane.max + edge, Vec2(wall)));
        open += inside.x * inside.y;
    }
    open *= 1 - glm::smoothstep(0.1f, 0.1f + edge, std::abs(wall.z));  // the windows are in the wall at 0
    const float up = InverseLerp(least.y, most.y, wall.y);
    return Vec3(glm::mix(glm::mix(Floor, Ceiling, up), Day, Clamp01(open)));
}

/// `look` tells what comes from a direction.
template <class Look>
std::shared_ptr<const Picture> Draw(const Look& look) {
    auto picture = std::make_shared<Picture>();
    for (int level = 0, size = ReflectionProbe::Size; level < ReflectionProbe::Levels; ++level, size /= 2) {
        const float blur = static_cast<float>(level) / (ReflectionProbe::Levels - 1);
        for (int i = 0; i < 6 * size * size; ++i) {
            const auto along = [size](int pixel) {
                return (static_cast<float>(pixel) + 0.5f) * 2 / static_cast<float>(size) - 1;
            };
            const float x = along(i % size), y = along(i / size % size);
            const Vec3 sides[] = {{1, -y, -x}, {-1, -y, x}, {x, 1, y}, {x, -1, -y}, {x, -y, 1}, {-x, -y, -1}};
            picture->push_back(look(Normalized(sides[i / size / size]), blur));
        }
    }
    return picture;
}

}  // namespace

void ReflectionProbe::OnEnable() { RenderWorld::Get().probes.push_back(this); }
void ReflectionProbe::OnDisable() { std::erase(RenderWorld::Get().probes, this); }

void ReflectionProbe::RenderProbe() {
    seen = Draw([this, room = RoomAround()](Vec3 way, float blur) { return Look(room, way, blur); });
}

Vec3 ReflectionProbe::Look(const RoomLight* room, Vec3 way, float blur) const {
    return intensity *
           (room ? InRoom(*room, Owner().Position(), way, blur) : OutOfDoors(Lighting::Current(), way, blur));
}

const std::shared_ptr<const Picture>& ReflectionProbe::Seen(const ReflectionProbe* probe) {
    static const auto plain = Draw([](Vec3 way, float blur) { return OutOfDoors(Lighting::Studio(), way, blur); });
    return probe && probe->seen ? probe->seen : plain;
}

const RoomLight* ReflectionProbe::RoomAround() const {
    if (!Lighting::Current().hasRooms) return nullptr;
    const auto isAround = [place = Owner().Position()](const RoomLight* room) {
        const Vec3 within = glm::abs(Vec3(room->FromWorld() * Vec4(place, 1)));
        return std::max({within.x, within.y, within.z}) < 1;
    };
    const auto& rooms = RenderWorld::Get().rooms;
    const auto found = std::ranges::find_if(rooms, isAround);
    return found == rooms.end() ? nullptr : *found;
}

}  // namespace Engine
