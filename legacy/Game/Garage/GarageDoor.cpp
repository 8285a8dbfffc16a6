#include "legacy/Game/Garage/GarageDoor.h"

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Hollwick {

void GarageDoor::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"General2", isOpened ? "Close garage" : "Open garage"});
}

void GarageDoor::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    ClickedRomoteControllButton();
}

bool GarageDoor::ClickedRomoteControllButton() {
    Move(!isOpened);
    return isOpened;
}

void GarageDoor::Move(bool open) {
    if (isOpened == open) return;
    isOpened = open;
    playOpenCloseAnim = true;
    motorSound.PlayAtPosition(Owner().Position());
    SetInteractionText({"General2", open ? "Close garage" : "Open garage"});
    DisableActiveInteractable();
}

bool GarageDoor::IsSomebodyBelow() const {
    const auto below = Owner().PointToWorld({0, clearance.y / 2 + 0.1f, 0});
    const auto mask = Engine::MaskOf(Engine::Layers::Player, Engine::Layers::People);
    return !Engine::Physics::OverlapBox(below, clearance * 0.5f, Owner().Rotation(), mask).empty();
}

void GarageDoor::OnFrame() {
    if (!playOpenCloseAnim) return;
    const bool isClosingNow = !isOpened;
    if (isClosingNow && IsSomebodyBelow()) return OpenGarageDoor();
    const float wanted = isOpened ? 1.0f : 0.0f;
    share = Engine::MoveTowards(share, wanted, Engine::Time::Delta() / closeOpenDuration);
    Place(share);
    playOpenCloseAnim = share != wanted;
}

void GarageDoor::Place(float up) const {
    door->SetLocalScale(Engine::Lerp(closeScaleVector, openScaleVector, up));
    door->SetLocalPosition(Engine::Lerp(closePosition, openPosition, up));
}

void GarageDoor::LoadMembers(const Engine::ValueList& members) {
    isOpened = members.at(0).As<bool>();
    share = isOpened ? 1.0f : 0.0f;
    playOpenCloseAnim = false;
    Place(share);
}

}  // namespace Hollwick
