#include "legacy/Game/Rycle/Trash.h"

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/Pointing.h"
#include "legacy/Game/Rycle/WaitAndPrint.h"

namespace Hollwick {

void Trash::OnInteract(Trekmont::ICharacter& character) {
    if (Held) return;
    Interactable::OnInteract(character);
    trashCharacter = character;
    SetCarried(true);
    Owner().SetParent(character.ViewTransform());
    Owner().SetLocalPosition({0.24f, -0.2f, 0.5f});
    Owner().SetLocalRotation(Engine::NoRotation);
    OnTaken();
    OnTaken.Clear();
}

void Trash::SetCarried(bool value) {
    Held = value ? this : nullptr;
    trashCharacter->SetIsHaveRycle(value);
    SetInteractionEnabled(!value);
    Owner().Get<Engine::Collider>()->SetEnabled(!value);
    Owner().Get<Engine::Rigidbody>()->SetKinematic(value);
}

void Trash::Drop() {
    if (Held != this) return;
    Owner().SetParent(nullptr);
    SetCarried(false);
}

void Trash::PutAway(Engine::Vec3 bin) {
    constexpr float High = 0.5f, Seconds = 0.45f;
    if (Held != this) return;
    Drop();
    SetInteractionEnabled(false);
    Owner().Get<Engine::Collider>()->SetEnabled(false);
    Owner().Get<Engine::Rigidbody>()->SetKinematic(true);
    Engine::Tween::Jump(Owner(), bin, High, 1, Seconds).OnComplete([this] {
        StartSequence(WaitAndPrint(Owner(), smokePrefab));
    });
}

/// A finger that turns the view doesn't let go of it; neither does one on a button.
void Trash::OnFrame() {
    constexpr float Quick = 0.25f, Still = 12;
    if (Held != this) return;
    const auto& pointer = Engine::Input::MainPointer();
    if (pointer.wentDown) {
        const auto touched = Engine::Pointing::ObjectsAt(pointer.position);
        const bool isOnTheWorld = touched.empty() || touched.front()->Get<Engine::LookArea>();
        pressedAt = isOnTheWorld ? Engine::Time::UnscaledNow() : -1;
        pressedPlace = pointer.position;
    }
    if (!pointer.wentUp || pressedAt < 0) return;
    const bool isTap =
        Engine::Time::UnscaledNow() - pressedAt < Quick && glm::distance(pointer.position, pressedPlace) < Still;
    pressedAt = -1;
    if (isTap) Drop();
}

void Trash::OnDestroy() {
    if (Held == this && trashCharacter) trashCharacter->SetIsHaveRycle(false);
}

}  // namespace Hollwick
