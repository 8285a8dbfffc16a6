/*
 * Computes the light that reaches a probe from a direction, either from sky, haze, ground and sun
 * or from the walls and windows of the room around it. Both kinds are callables that take a
 * direction and a blur, so Draw can fill a whole cube picture with either, and LightFrom can ask
 * for a single direction. Seen draws its picture only when it is marked stale, which RenderProbe
 * does; LightFrom works from the present light and room on each call.
 */
#include "engine/render/ReflectionProbe.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/render/Light.h"
#include "engine/render/RenderWorld.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

using Picture = ReflectionProbe::Picture;

float Brightness(Vec3 colour) { return glm::dot(colour, Vec3(0.2126f, 0.7152f, 0.0722f)); }

/// The horizon divides the two halves sharply, as it does on polished things.
struct OutOfDoors {
    // Scales the result so that the mean of skyUp and skyDown counts as brightness 1. The lower
    // limit of 0.01 keeps a black sky from dividing by zero.
    explicit OutOfDoors(const Lighting& light)
        : light(light),
          toSun(Normalized(light.toSun)),
          share(1 / std::max(Brightness(light.skyUp + light.skyDown) * 0.5f, 0.01f)) {}

    Vec3 operator()(Vec3 way, float blur) const {
        constexpr float Sky = 2.3f, Ground = 0.32f, Glow = 0.5f;
        const float edge = 0.03f + 0.6f * blur;
        const float above = glm::smoothstep(-edge, edge, way.y);
        if (above <= 0) return light.skyDown * (Ground * share);
        const Vec3 sky = glm::mix(light.fog, light.skyUp, std::sqrt(Clamp01(way.y))) * Sky;
        // The exponent falls from 14 for a mirror to 2 at full blur, which widens the glow around
        // the sun.
        const float nearSun = std::pow(Clamp01(glm::dot(way, toSun)), 14 - 12 * blur);
        return glm::mix(light.skyDown * Ground, sky + light.sun * (Glow * nearSun), above) * share;
    }

    const Lighting& light;
    Vec3 toSun;
    float share;
};

/// A light ceiling, a darker floor, and daylight in the windows.
struct InRoom {
    InRoom(const RoomLight& room, Vec3 place)
        : panes(room.panes),
          toRoom(glm::inverse(room.Owner().ToWorld())),
          from(glm::clamp(room.Owner().PointToLocal(place), room.inside.min, room.inside.max)) {
        const Vec3 farthest(9, 2, 9);  // from the eye: some rooms are only defined by the wall with their windows
        least = glm::max(room.inside.min, from - farthest);
        most = glm::min(room.inside.max, from + farthest);
    }

    Vec3 operator()(Vec3 way, float blur) const {
        constexpr float Ceiling = 1.5f, Floor = 0.5f, Day = 4.5f;
        const Vec3 ahead = toRoom * way;
        // Starts with the box's diagonal as an upper limit, then takes the nearest wall that the
        // direction meets. With 4 to go along x and 0.5 of the direction in x, that wall is at 8.
        // Axes with almost no share of the direction are skipped, as dividing by it would blow up.
        float distance = glm::length(most - least);
        for (int axis = 0; axis < 3; ++axis) {
            if (std::abs(ahead[axis]) > 1e-4f)
                distance = std::min(distance, ((ahead[axis] > 0 ? most : least)[axis] - from[axis]) / ahead[axis]);
        }
        const Vec3 wall = from + ahead * distance;
        const float edge = 0.05f + distance * blur;
        const float inFront = 1 - glm::smoothstep(0.1f, 0.1f + edge, std::abs(wall.z));  // of the windows' wall, at 0
        float open = 0;
        for (std::size_t i = 0; inFront > 0 && i < panes.size(); ++i) {
            const auto& pane = panes[i];
            const Vec2 inside = glm::smoothstep(pane.min - edge, pane.min + edge, Vec2(wall)) *
                                (1.0f - glm::smoothstep(pane.max - edge, pane.max + edge, Vec2(wall)));
            // Overlapping panes may add up to more than 1; the clamp below keeps them at plain
            // daylight.
            open += inside.x * inside.y * inFront;
        }
        const float up = InverseLerp(least.y, most.y, wall.y);
        return Vec3(glm::mix(glm::mix(Floor, Ceiling, up), Day, Clamp01(open)));
    }

    const std::vector<RoomLight::Pane>& panes;
    glm::mat3 toRoom;
    Vec3 from, least, most;
};

/// `look` returns the light from a direction.
template <class Look>
std::shared_ptr<const Picture> Draw(const Look& look, float intensity) {
    auto picture = std::make_shared<Picture>();
    // Sides of 16, 8, 4, 2 and 1 pixels get blur 0, 0.25, 0.5, 0.75 and 1. That makes 2046 colours
    // in one row, the largest level first.
    for (int level = 0, size = ReflectionProbe::Size; level < ReflectionProbe::Levels; ++level, size /= 2) {
        const float blur = static_cast<float>(level) / (ReflectionProbe::Levels - 1);
        for (int i = 0; i < 6 * size * size; ++i) {
            const auto along = [size](int pixel) {
                return (static_cast<float>(pixel) + 0.5f) * 2 / static_cast<float>(size) - 1;
            };
            // i counts along x, then y, then the six sides: at size 16, i = 300 is side 1, y = 2,
            // x = 12.
            const float x = along(i % size), y = along(i / size % size);
            const Vec3 sides[] = {{1, -y, -x}, {-1, -y, x}, {x, 1, y}, {x, -1, -y}, {x, -y, 1}, {-x, -y, -1}};
            picture->push_back(look(Normalized(sides[i / size / size]), blur) * intensity);
        }
    }
    return picture;
}

}  // namespace

void ReflectionProbe::OnEnable() { RenderWorld::Get().probes.push_back(this); }
void ReflectionProbe::OnDisable() { std::erase(RenderWorld::Get().probes, this); }

Vec3 ReflectionProbe::LightFrom(Vec3 way, float blur) const {
    const auto* room = RoomAround();
    return intensity *
           (room ? InRoom(*room, Owner().Position())(way, blur) : OutOfDoors(Lighting::Current())(way, blur));
}

// The intensity is baked in, so a change to it shows only after RenderProbe. A new picture
// replaces the pointer and not the contents, so holders of the old one keep it intact.
const std::shared_ptr<const Picture>& ReflectionProbe::Seen() {
    if (!std::exchange(isStale, false)) return seen;
    const auto* room = RoomAround();
    seen = room ? Draw(InRoom(*room, Owner().Position()), intensity) : Draw(OutOfDoors(Lighting::Current()), intensity);
    return seen;
}

const std::shared_ptr<const Picture>& ReflectionProbe::PlainDay() {
    static const auto plain = Draw(OutOfDoors(Lighting::Studio()), 1);
    return plain;
}

const RoomLight* ReflectionProbe::RoomAround() const {
    return Lighting::Current().hasRooms ? RoomLight::Around(Owner().Position()) : nullptr;
}

}  // namespace Engine
