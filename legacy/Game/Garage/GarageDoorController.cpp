#include "legacy/Game/Garage/GarageDoorController.h"

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void GarageDoorController::OnStart() {
    Interactable::OnStart();
    OnTurned();
}

void GarageDoorController::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    ClickedRomoteControllButton();
}

bool GarageDoorController::ClickedRomoteControllButton() {
    if (IsOpened()) CloseGarageDoor();
    else OpenGarageDoor();
    return IsOpened();
}

void GarageDoorController::OnTurned() {
    SetInteractionText({"General2", IsOpened() ? "Close garage" : "Open garage"});
    DisableActiveInteractable();  // whoever looks at it sees the new text
}

void GarageDoorController::OnFrame() {
    const bool isClosingNow = IsMoving() && !IsOpened();
    if (isClosingNow && IsSomebodyBelow()) OpenGarageDoor();
    GarageDoor::OnFrame();
}

bool GarageDoorController::IsSomebodyBelow() const {
    const auto below = Owner().PointToWorld({0, clearance.y / 2 + 0.1f, 0});
    const auto mask = Engine::MaskOf(Engine::Layers::Player, Engine::Layers::People);
    return !Engine::Physics::OverlapBox(below, clearance * 0.5f, Owner().Rotation(), mask).empty();
}

}  // namespace Hollwick
