/*
 * Puts an owner's saved choices on a car's meshes, and keeps its dents as a list with one position
 * for each vertex of the undented body. Dent changes that list and ShowBody builds a bent copy
 * from it, after which lamps and stickers are made anew so that they follow the metal. The
 * undented body and the first wheel are remembered before they are replaced, since later calls
 * start from them again.
 */
#include "legacy/Game/Car/CarLook.h"

#include <algorithm>
#include <cmath>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/Plate.h"
#include "legacy/Game/Car/PlayerCarData.h"

namespace Hollwick {

using Engine::Material;
using Engine::Vec3;

namespace {

/// The paint of one side, dents and all, with a place for a picture on the front door.
std::shared_ptr<const Engine::Mesh> PrintOn(const Engine::Mesh& body, float side, float frontAxle) {
    constexpr float Wide = 0.52f, High = 0.62f, BehindAxle = 1.02f, Over = 0.005f;
    const Vec3 middle(0, High, frontAxle - BehindAxle);
    auto print = std::make_shared<Engine::Mesh>();
    print->parts = {{Engine::Shading::Print}};
    print->Append(body, Engine::Mat4(1), [side](const auto&, const Engine::Vertex& corner) {
        return corner.slot == Material::Main + 1 && corner.normal.x * side > 0.99f;
    });
    for (auto& corner : print->vertices) {
        const Vec3 way = (corner.position - middle) / Wide;
        // The picture is 0.52 m across: on the right side, 0.26 m ahead of its middle gives u = 1,
        // and the same height above it gives v = 0. Multiplying by the side keeps it from being
        // mirrored on the left.
        corner.uv = {0.5f + way.z * side, 0.5f - way.y};
        corner.position.x += Over * side;
    }
    print->Finish();
    return print;
}

}  // namespace

void CarLook::Show(const PlayerCarData& car) {
    const auto& settings = *CarSettings::Instance;
    const auto paint = [&car](Engine::MeshRenderer& part) {
        auto& material = part.OwnMaterial();
        material.slots[Material::Main] = car.currentColor;
        // A blend of 0 shows the second colour in full, a blend of 1 the main colour.
        material.slots[Material::Second] =
            Engine::Colour::Lerp(car.currentColor2, car.currentColor, car.colorBlendValue);
        material.metallic = car.currentColorMetallic;
        material.smoothness = car.currentColorSmoothness;
    };
    ShowBody(car.savedMeshData);
    paint(*body);
    // A negative ID becomes a huge number here, fails the range test below, and so gives the first
    // wheel; stickers work alike, and are hidden.
    const auto wheel = static_cast<std::size_t>(car.currentWheelID);
    if (!firstWheel) firstWheel = wheels.front()->mesh;
    for (const auto& shown : wheels)
        shown->mesh = wheel < settings.wheels.size() ? settings.wheels[wheel].wheelMesh : firstWheel;
    const auto sticker = static_cast<std::size_t>(car.currentStickersID);
    const bool hasSticker = sticker < settings.stickers.size();
    for (const auto& shown : stickers) {
        shown->Owner().SetActive(hasSticker);
        if (!hasSticker) continue;
        paint(*shown);
        shown->OwnMaterial().texture = settings.stickers[sticker].picture;
    }
    plates[0]->Show(car.plakaName, !car.lostFrontPlate);
    plates[1]->Show(car.plakaName, true);

    const float front = car.currentFrontSuspansionValue, back = car.currentBackSuspansionValue;
    // The body lies on a line through the two axle heights. With 0.1 in front, 0 behind and axles
    // at 1.3 and -1.3, its middle rises by 0.05 and its nose tips up 2.2 degrees. The axles must
    // be set apart beforehand, as both start at 0.
    const float slope = (front - back) / (frontAxle - backAxle);
    chassis->SetLocalPosition({0, back - slope * backAxle, 0});
    chassis->SetLocalEuler({-glm::degrees(std::atan(slope)), 0, 0});
}

/// A car without dents shares its model with all others.
void CarLook::ShowBody(const std::vector<Vec3>& corners) {
    if (!asNew) asNew = body->mesh;
    body->mesh = asNew;
    // Dents fit one model alone: an empty list, or one of another length, shows the body as new.
    if (corners.size() == asNew->vertices.size()) {
        auto bent = asNew->Copy();
        bent->farMesh = nullptr;  // the far mesh has no dents
        for (std::size_t i = 0; i < corners.size(); ++i) bent->vertices[i].position = corners[i];
        bent->Finish();
        body->mesh = bent;
    }
    lamps->Fit(*body->mesh);
    stickers[0]->mesh = PrintOn(*body->mesh, 1, frontAxle);
    stickers[1]->mesh = PrintOn(*body->mesh, -1, frontAxle);
}

void CarLook::Dent(PlayerCarData& car, Vec3 place, float depth) {
    constexpr float Reach = 0.75f, Deepest = 0.22f, Slant = 0.35f;  // Slant: less for each metre aside
    // Inwards is level and points from the hit to the body's middle, whatever way the car faces.
    const Vec3 hit = body->Owner().PointToLocal(place), inwards = Engine::Normalized(Vec3(-hit.x, 0, -hit.z));
    const Vec3 along(inwards.z, 0, -inwards.x);
    if (!asNew) asNew = body->mesh;
    auto& corners = car.savedMeshData;
    if (corners.size() != asNew->vertices.size()) {
        corners.clear();
        for (const auto& vertex : asNew->vertices) corners.push_back(vertex.position);
    }
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Vec3 whole = asNew->vertices[i].position;
        // The side gives way evenly: a panel has no vertices in its middle, and things fixed there would sink into it.
        const float behind = glm::dot(whole - hit, inwards), aside = std::abs(glm::dot(whole - hit, along));
        const float share = Engine::Clamp01(1 - behind / Reach) * Engine::Clamp01(1 - Slant * aside);
        const float before = glm::distance(corners[i], whole);
        // Dents add up, but stop at a depth that shrinks with the share. With depth 0.1 and a
        // share of 0.5, hits bring a vertex to 0.05, 0.1 and then 0.11, where it stays.
        const float bent = std::max(before, std::min(before + depth * share, Deepest * share));
        if (share > 0) corners[i] = whole + inwards * bent;
    }
    ShowBody(corners);
}

void CarLook::AddCast(Engine::SceneObject& parent) const {
    const auto add = [&](const char* name, const Engine::Colour& colour, const auto& pieces) {
        auto mesh = std::make_shared<Engine::Mesh>();
        mesh->parts.emplace_back();
        // Pieces are taken from the world into the car's own space, so the cast doesn't depend on
        // where the car stands.
        const auto toCar = glm::inverse(Owner().ToWorld());
        for (const auto& piece : pieces)
            mesh->Append(*piece->mesh, toCar * piece->Owner().ToWorld(), [](auto&, auto&) { return true; });
        mesh->Finish();
        auto& renderer = parent.AddChild(name).Add<Engine::MeshRenderer>();
        renderer.mesh = mesh;
        auto material = std::make_shared<Material>();
        material->slots[Material::Main] = colour;
        renderer.SetSharedMaterial(material);
    };
    add("body", body->OwnMaterial().slots[Material::Main], std::array{body});
    add("wheels", Engine::Colour::FromHex("#4C4C58"), wheels);
}

void CarLook::Turn(float metres, float angle) {
    // Rolling 0.335 m turns a wheel by one radian, 57.3 degrees. The remainder keeps the angle
    // small, or a long drive would cost it precision.
    rolled = std::fmod(rolled + glm::degrees(metres / WheelRadius), 360.0f);
    for (std::size_t i = 0; i < wheels.size(); ++i) {
        const bool isFront = i < 2, looksLeft = i % 2 == 0;
        const auto roll = Engine::FromEuler({rolled, 0, 0});
        const auto side = Engine::FromEuler({0, looksLeft ? 180.0f : 0.0f, 0});
        // Applied from right to left: the left wheels are first turned to face outwards, then
        // rolled, then steered. Another order would tilt the rolling axis or spin the left wheels
        // backwards.
        wheels[i]->Owner().SetLocalRotation(Engine::FromEuler({0, isFront ? angle : 0, 0}) * roll * side);
    }
}

}  // namespace Hollwick
