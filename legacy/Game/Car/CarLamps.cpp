#include "legacy/Game/Car/CarLamps.h"

#include <map>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/City/DayNightCycle.h"

namespace Hollwick {

using Engine::Mesh;
using Engine::Vec3;

namespace {

/// The lamps are found by their colours, which nothing else on a car has; dents move them with the rest.
std::shared_ptr<const Mesh> LampsOf(const Mesh& body) {
    constexpr float Before = 0.01f, Alike = 0.01f;
    auto lamps = std::make_shared<Mesh>();
    for (const char* lamp : {"#FFF3D0", "#D9503F"}) {
        const Vec3 colour(Engine::Colour::FromHex(lamp).ToLinear());
        lamps->parts.push_back({Engine::Shading::Glow, static_cast<std::uint32_t>(lamps->indices.size())});
        lamps->Append(body, Engine::Mat4(1), [colour](const auto&, const Engine::Vertex& corner) {
            return corner.slot == 0 && glm::distance(Vec3(corner.colour), colour) < Alike;
        });
    }
    for (auto& corner : lamps->vertices) corner.position.z += corner.position.z > 0 ? Before : -Before;
    lamps->Finish();
    return lamps;
}

}  // namespace

/// Cars of one kind share their lamps' mesh, so that they are drawn together.
void CarLamps::Fit(const Mesh& body) {
    static auto* known = new std::map<int, std::weak_ptr<const Mesh>>;
    std::erase_if(*known, [](const auto& entry) { return entry.second.expired(); });
    auto& shared = (*known)[body.InstanceId()];
    auto lamps = shared.lock();
    if (!lamps) shared = lamps = LampsOf(body);
    lit->mesh = lamps;
}

/// The lamps glow on for a moment, or they would flicker when a driver keeps tapping the brake before a bend.
void CarLamps::Brake(bool value) {
    constexpr float Afterglow = 0.4f;
    const float now = Engine::Time::Now();
    if (value) glowsUntil = now + Afterglow;
    value = now < glowsUntil;
    if (brakes == value) return;
    brakes = value;
    Show();
}

void CarLamps::OnEnable() {
    brakes = false;
    glowsUntil = 0;
    WhileEnabled(DayNightCycle::OnDarknessChanged, [this](auto) { Show(); });
    Show();
}

void CarLamps::OnDisable() {
    if (lit) lit->SetEnabled(false);
}

void CarLamps::Show() const {
    const bool isDark = DayNightCycle::CurrentDarkness() != Darkness::None;
    lit->SetEnabled(isDark || brakes);
    lit->OwnMaterial(0).tint.a = isDark ? 1 : 0;
    lit->OwnMaterial(1).emission = {1, 0.25f, 0.15f, brakes ? 1 : 0.05f};
}

}  // namespace Hollwick
