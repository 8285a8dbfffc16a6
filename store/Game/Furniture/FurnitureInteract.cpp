#include "store/Game/Furniture/FurnitureInteract.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Game {

void FurnitureInteract::OnWake() {
    carryable = Owner().GetInParents<Game::Carryable>();
    placeable = Owner().GetInParents<Placeable>();
}

void FurnitureInteract::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &FurnitureInteract::ReadKeys);
}

void FurnitureInteract::OnStart() {
    Interactable::OnStart();
    if (placeable) outlinableZumo = placeable->Owner().Get<OutlinableZumo>();
    hasFirstButton = false;
    hasSecondButton = true;
    m_InteractionTextSecondButton = {"General", "Carry"};
    ReadKeys();
}

void FurnitureInteract::ReadKeys() {
    using Inputs::InputKeyType;
    const auto* input = Inputs::InputManager::Instance.Get();
    if (!input) return;
    interactKeySecond = input->GetInputKeycodeByType(InputKeyType::StartPlaceModeAndCarryButton);
    interactKeyThirdButton = input->GetInputKeycodeByType(InputKeyType::FurnitureSellButton);
}

void FurnitureInteract::OnInteractSecondButton(Trekmont::ICharacter& character) {
    Interactable::OnInteractSecondButton(character);
    if (carryOnInteract) Carry(character);
    else ActiveBuildMove();
}

void FurnitureInteract::Carry(Trekmont::ICharacter& character) {
    if (carryable) carryable->Carry(character);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

void FurnitureInteract::ActiveBuildMove() {
    if (placeable) placeable->StartMove(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

}  // namespace Velmora::Game
