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
    Move(!isOpened);
}

void GarageDoor::Move(bool open) {
    if (isOpened == open) return;
    isOpened = open;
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
    const float wanted = isOpened ? 1.0f : 0.0f;
    if (share == wanted) return;
    if (!isOpened && IsSomebodyBelow()) return OpenGarageDoor();
    share = Engine::MoveTowards(share, wanted, Engine::Time::Delta() / closeOpenDuration);
    Place(share);
}

/// Rolled up it is thin, and hangs under the lintel.
void GarageDoor::Place(float up) const {
    constexpr float Rolled = 0.08f;
    const float left = std::lerp(1.0f, Rolled, up);
    door->SetLocalScale({1, left, 1});
    auto place = door->LocalPosition();
    place.y = height * (1 - left);
    door->SetLocalPosition(place);
}

void GarageDoor::LoadMembers(const Engine::ValueList& members) {
    isOpened = members.at(0).As<bool>();
    share = isOpened ? 1.0f : 0.0f;
    Place(share);
}

}  // namespace Hollwick
