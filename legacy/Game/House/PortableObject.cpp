#include "legacy/Game/House/PortableObject.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/StandPlaceable.h"

namespace Hollwick {

Velmora::Game::Placeable& PortableObject::Mover() const { return *Owner().Get<Velmora::Game::Placeable>(); }

void PortableObject::OnWake() {
    Mover().OnPlaced.Add(this, [this] {
        Settle();
        onPlaced();
    });
    Mover().OnPlaceMoveStart.Add(this, [this] {
        // The floor of a house exists only while the player is near.
        Hold(Engine::FreezeAll);
        unPlaced();
    });
}

void PortableObject::OnStart() {
    // It hasn't been placed yet: it was dropped at a store, and a saved game may have caught it in the air.
    if (!Mover().IsPlaced() && !Mover().BuildingMoveActive()) Hold(Engine::FreezeRotation);
}

/// Whether it stands on the ground, or on a stand that takes it along.
bool PortableObject::StandsFirm() const {
    constexpr Engine::Vec3 Foot(0.05f);
    constexpr auto Holding = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player, Engine::Layers::People);
    const auto below = Engine::Physics::OverlapBox(Owner().Position(), Foot, Owner().Rotation(), Holding);
    return std::ranges::any_of(below, [this](const Engine::Collider* other) {
        const auto* body = other->AttachedBody();
        return !body || (&body->Owner() != &Owner() && body->Owner().Get<Velmora::Game::StandPlaceable>());
    });
}

void PortableObject::Settle() {
    isLoose = !StandsFirm();
    if (isLoose) Mover().ResetPlaceable();
    Hold(isLoose ? Engine::FreezeRotation : Engine::FreezeAll);
}

void PortableObject::OnCollisionStay(const Engine::Contact&) {
    constexpr float Still = 0.05f;
    const auto* body = Owner().Get<Engine::Rigidbody>();
    if (isLoose && glm::length(body->Velocity()) < Still && StandsFirm()) Mover().OnPlace();
}

void PortableObject::Hold(int constraints) {
    if (auto* body = Owner().Get<Engine::Rigidbody>()) body->SetConstraints(constraints);
}

}  // namespace Hollwick
