/*
 * Takes a thing into the hands and out again, along with its collision, physics and drawing. Carry
 * attaches it to the carry point, makes it untouchable and tweens it to its offset; CarryStop
 * reverses that, and Throw adds a push. The isCurrentlyMoving flag stays true as long as the thing
 * is carried, not just during the tween, and it is all that gets saved. After loading, Resume
 * brings the flag and the player's hands together again.
 */
#include "store/Game/Carryable/Carryable.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/CarryEvents.h"
#include "store/Game/Furniture/CardboardBoxInteract.h"
#include "store/Game/Opener/Openable.h"

namespace Velmora::Game {

using Engine::Tween;

void Carryable::OnWake() {
    auto& object = Owner();
    // Read before anything scales it, because ScaleForCarry returns to this value on release.
    startScale = (carryScaleModel ? *carryScaleModel : object).LocalScale();
    rigidBody = object.Get<Engine::Rigidbody>();
    for (auto* collider : object.GetAllInChildren<Engine::Collider>()) colliders.push_back(collider);
    placeable = object.Get<Placeable>();
    openable = object.Get<Openable>();
    cardBoardInteract = object.Get<CardboardBoxInteract>();
    if (!openable) return;
    // The static events concern carried boxes only; opening or closing one that stands on the
    // floor sends nothing from here.
    openable->OnOpen.Add(this, [this] {
        if (isCurrentlyMoving) CarryEvents::OnOpenBox();
    });
    openable->OnClose.Add(this, [this] {
        if (isCurrentlyMoving) CarryEvents::OnCloseBox();
    });
}

bool Carryable::IsOpened() const { return openable && openable->IsOpened(); }

Engine::Wording Carryable::GetSellButtonText() const { return cardBoardInteract->GetSellButtonText(); }

void Carryable::Carry(Trekmont::ICharacter& character) {
    auto* hands = character.CarryContoller();
    if (!hands) return;
    // Set before FollowHands runs below, which reads this flag to decide how the renderers are
    // drawn.
    isCurrentlyMoving = true;
    OnCarryStarting();
    hands->CarryObject(*this);
    SetTouchable(false);

    auto& object = Owner();
    object.SetParent(hands->CarryPoint());
    FollowHands(object);
    // Both tweens share this instance's id, so CarryStop can end them with one call.
    const auto toHands = [this](Tween tween) { tween.SetEase(Engine::Ease::Linear).SetId(InstanceId()); };
    toHands(Tween::MoveLocal(object, carryLocalPositionOffset, moveCarryPointDuration));
    toHands(Tween::RotateLocal(object, Engine::FromEuler(carryMoveLocalEuler), moveCarryPointDuration));
    carrySound.Play2D();
    OnCarryStarted();
}

void Carryable::CarryStop() {
    Tween::Kill(Tween::Id(InstanceId()));  // or it would keep moving towards the hands
    isCurrentlyMoving = false;
    Owner().SetParent(nullptr);
    SetTouchable(true);
    // The flag is cleared and the parent is gone by now, so the renderers return to normal
    // drawing. Called any earlier, it would still find the thing carried.
    FollowHands(Owner());
    OnCarryEnd();
}

void Carryable::FollowHands(Engine::SceneObject& object) {
    const auto* carried = object.GetInParents<Carryable>();
    const bool inHands = carried && carried->isCurrentlyMoving;
    // Hidden parts are included, so they are drawn correctly if they are shown later while in the
    // hands.
    for (auto* renderer : object.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include))
        renderer->inHands = inHands;
}

void Carryable::Throw() {
    constexpr float Strength = 400;
    // Has to precede the force: it makes the body non-kinematic again, and a kinematic body
    // doesn't react to forces.
    CarryStop();
    if (rigidBody) rigidBody->AddRelativeForce(Engine::Forward * Strength);
    throwSound.Play2D();
    OnCarryThrow();
}

void Carryable::ResetCarry() {
    isCurrentlyMoving = false;
    FollowHands(Owner());
    if (rigidBody) rigidBody->SetKinematic(false);
}

void Carryable::SetTouchable(bool value) {
    for (const auto& collider : colliders) {
        // The list dates from OnWake, and a part may have been destroyed since.
        if (collider) collider->SetEnabled(value);
    }
    if (rigidBody) rigidBody->SetKinematic(!value);
}

void Carryable::ScaleForCarry(bool carried) {
    if (scaleInCarry && carryScaleModel) Tween::Scale(*carryScaleModel, carried ? carryScale : startScale, 0.2f);
}

void Carryable::LoadMembers(const Engine::ValueList& members) {
    if (members.empty()) return;
    isCurrentlyMoving = members[0].As<bool>();
    if (isCurrentlyMoving) SetTouchable(false);  // it is where the player stands
}

void Carryable::Resume(Trekmont::LoadStep step) {
    if (step != Trekmont::LoadStep::People || !isCurrentlyMoving) return;
    auto* player = Trekmont::Player::LocalPlayer();
    const auto* hands = player ? player->CarryContoller() : nullptr;
    // Saved as carried, but there is nobody to carry it: it is released where it is and becomes
    // touchable again.
    if (!hands) return CarryStop();
    // Only the flag was loaded, so the whole pick-up is repeated. If the hands already hold this
    // thing, a second Carry would send the events and play the sound again.
    if (hands->CurrentCarryable() != this) Carry(*player);
}

}  // namespace Velmora::Game
