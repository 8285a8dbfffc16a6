/*
 * Moves a piece of rubbish between the ground, the hand and a bin. Held names the carried piece,
 * and SetCarried changes it together with the character's flag, the interaction, the collider and
 * the rigid body, so that they agree. Dropping and putting away both go through LetGo, which
 * empties the hand.
 */
#include "legacy/Game/Rycle/Trash.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Rycle/WaitAndPrint.h"

namespace Hollwick {

void Trash::OnInteract(Trekmont::ICharacter& character) {
    // This has to come before Held is overwritten, since Drop ignores a piece that isn't Held.
    if (Held) Held->Drop();
    Interactable::OnInteract(character);
    trashCharacter = character;
    SetCarried(true);
    Trekmont::SoundPlayer{"pickup"}.PlayAtPosition(Owner().Position());
    Owner().SetActive(false);  // until the hand shows it
    Leave();
}

void Trash::Leave() {
    OnTaken();
    OnTaken.Clear();
}

void Trash::ShowIn(Engine::SceneObject& fist) const {
    Owner().SetParent(&fist);
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetLocalRotation(Engine::NoRotation);
    Owner().SetActive(true);
}

// Uses trashCharacter, so OnInteract stores the character before it calls this.
void Trash::SetCarried(bool value) {
    Held = value ? this : nullptr;
    trashCharacter->SetIsHaveRycle(value);
    SetInteractionEnabled(!value);
    Owner().Get<Engine::Collider>()->SetEnabled(!value);
    Owner().Get<Engine::Rigidbody>()->SetKinematic(value);
    for (auto* renderer : Owner().GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include))
        renderer->inHands = value;
}

Engine::Vec3 Trash::PlaceAhead() const {
    constexpr float Reach = 0.7f, Clearance = 0.18f;
    constexpr auto Solid = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);
    const auto& eyes = *trashCharacter->ViewTransform();
    const auto met = Engine::Physics::Raycast(eyes.Position(), eyes.Forward(), Reach + Clearance, Solid);
    // A wall at 0.5 gives 0.5 - 0.18 = 0.32, and one nearer than 0.18 gives 0, the place of the
    // eyes. With nothing within 0.88 the full 0.7 is used.
    return eyes.Position() + eyes.Forward() * (met ? std::max(met->distance - Clearance, 0.0f) : Reach);
}

void Trash::Drop() {
    if (Held != this) return;
    LetGo();
    OnDropped(*this);
}

void Trash::LetGo() {
    Owner().SetParent(nullptr);
    Owner().SetPosition(PlaceAhead());
    Owner().SetActive(true);
    // Physics comes back last, when the piece is already at its new place.
    SetCarried(false);
}

void Trash::PutAway(Engine::Vec3 bin) {
    constexpr float High = 0.5f, Seconds = 0.45f;
    if (Held != this) return;
    LetGo();
    // LetGo has just switched these back on. They go off again so that nobody picks the piece up
    // in flight and only the jump moves it.
    SetInteractionEnabled(false);
    Owner().Get<Engine::Collider>()->SetEnabled(false);
    Owner().Get<Engine::Rigidbody>()->SetKinematic(true);
    Engine::Tween::Jump(Owner(), bin, High, 1, Seconds).OnComplete([this] {
        OnLanded();
        StartSequence(WaitAndPrint(Owner(), smokePrefab));
    });
}

void Trash::OnDestroy() {
    if (Held == this && trashCharacter) trashCharacter->SetIsHaveRycle(false);
}

}  // namespace Hollwick
