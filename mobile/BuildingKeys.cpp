/*
 * Connects four on-screen keys with building: three act on the piece in hand, the fourth adds
 * material to the structure in view. Attachment finds the modules and wires the keys; each
 * interface update then shows, hides or mutes them from the current state.
 */
#include "mobile/BuildingKeys.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/BuildablePreview.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/IStructureDetector.h"
#include "framework/Building/PlayerBuildingInput.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

void BuildingKeys::OnAttachment() {
    building = GetModule<Trekmont::IBuildingController>();
    detector = GetModule<Trekmont::IStructureDetector>();
    place->OnDown.Add(this, [this] { building->PlaceObject(); });
    rotate->OnDown.Add(this, [this] { building->RotateObject(1); });
    cancel->button->OnClick.Add(this, [this] { building->EndBuilding(); });
    const auto& hands = *Player()->Object().Get<Trekmont::InputSystem::PlayerBuildingInput>();
    // Adding goes on while the key is held, so it listens to OnHeld and not to a single press.
    add->button->repeats = true;
    add->button->OnHeld.Add(&hands, [&hands] { hands.AddMaterial(); });
}

void BuildingKeys::OnInterfaceUpdate() {
    const bool isBuilding = building->CurrentPlaceable() != nullptr;
    const auto* site = detector->StructureInView();
    place->SetShown(isBuilding);
    // Muted, not hidden: the key stays visible while the piece can't be placed.
    place->SetMuted(!building->CanPlace());
    rotate->SetShown(isBuilding);
    rotate->SetMuted(!building->CanRotate());
    cancel->SetShown(isBuilding);
    // While a piece is in hand, the pause button gives up Escape, so one press can't also pause
    // the game.
    pause->key = isBuilding ? Engine::KeyCode::None : Engine::KeyCode::Escape;
    add->SetShown(site && site->PreviewEnabled());
}

}  // namespace Velmora
