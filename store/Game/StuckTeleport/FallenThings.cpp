/*
 * Looks once a second for root objects with a rigidbody that are at or below a height of -3, and
 * sets them down at rest near wayBack. Places are tried to both sides of that point until one has
 * room.
 */
#include "store/Game/StuckTeleport/FallenThings.h"

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"

namespace Velmora::Game {

using Engine::Vec3;

void FallenThings::OnStart() { StartSequence(Watch()); }

Engine::Sequence FallenThings::Watch() {
    for (;;) {
        co_await Engine::Seconds(1);
        BringBack();
    }
}

void FallenThings::BringBack() const {
    constexpr float Ground = -3;
    for (const auto& object : Engine::Scenes::Active().Roots()) {
        auto* body = object->Get<Engine::Rigidbody>();
        if (!body || object->Position().y > Ground) continue;
        const bool staysUp = body->Constraints() & Engine::FreezePositionY;  // true for furniture
        // Ordinary things are dropped from 1 above. With the height frozen a thing would hang
        // there, so it is put exactly at the place.
        object->SetPosition(FreePlace() + Engine::Up * (staysUp ? 0.0f : 1.0f));
        // Otherwise the speed gained in the fall would carry on at the new place.
        body->SetVelocity(Vec3(0));
        body->SetAngularVelocity(Vec3(0));
    }
}

/// Beside the things that came back before.
Vec3 FallenThings::FreePlace() const {
    constexpr float Step = 0.5f;
    constexpr int Tries = 20;
    constexpr Vec3 Half{0.6f, 0.5f, 0.6f}, Above{0, 0.7f, 0};
    constexpr auto Solid = ~Engine::MaskOf(Engine::Layers::Ground, Engine::Layers::Player);
    for (int i = 0; i < Tries; ++i) {
        // Alternates sides with growing distance: 0, -0.25, 0.5, -0.75, 1 and so on.
        const float aside = Step * static_cast<float>(i % 2 ? -i : i) / 2;
        const Vec3 place = wayBack->PointToWorld({aside, 0, 0});
        if (Engine::Physics::OverlapBox(place + Above, Half, wayBack->Rotation(), Solid).empty()) return place;
    }
    // All 20 places are taken, so overlapping something at the point itself is accepted.
    return wayBack->Position();
}

}  // namespace Velmora::Game
