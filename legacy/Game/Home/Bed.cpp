/*
 * Offers the bed while the shops are closed and puts the player to sleep in it. Interacting moves
 * the camera to the pillow, hides the view and, after a delay, calls GoToBed. When the shops open
 * or the bed is disabled, GetUp gives the view back; isLying tells it and the delayed call whether
 * he is still in bed.
 */
#include "legacy/Game/Home/Bed.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/City/VirtualCameraController.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/UI/Caption.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldEvents;

void Bed::OnStart() {
    FurnitureInteract::OnStart();
    SetInteractionText({"General1", "Sleep until morning"});
    hasSecondButton = static_cast<bool>(placeable);
    Offer(!ShopHours::AreOpen());
}

/// The room exists only while the player is near.
void Bed::OnEnable() {
    FurnitureInteract::OnEnable();
    WhileEnabled(WorldEvents::ShopIsClosing, [this] { Offer(true); });
    WhileEnabled(WorldEvents::ShopOpens, [this] {
        Offer(false);
        GetUp();
    });
    // The two events report only changes, so the present state has to be read here for a bed that
    // is enabled in the middle of the night.
    Offer(!ShopHours::AreOpen());
}

void Bed::Offer(bool isNight) {
    hasFirstButton = isNight;
    if (isNight) {
        SetDescriptionText({});
    } else {
        const auto evening = Velmora::UI::Caption::TimeOfDay(ShopHours::Instance->closingHour, 0);
        SetDescriptionText({"General1", "Bed by day", {evening}});
    }
    DisableActiveInteractable();
}

void Bed::OnInteract(Trekmont::ICharacter& character) {
    // Used for both the camera move and the delayed call, so that sleep begins when the camera has
    // reached the pillow.
    constexpr float LyingDown = 1.2f;
    FurnitureInteract::OnInteract(character);
    SetInteractionEnabled(false);
    VirtualCameraController::Instance->CameraMove(Owner().PointToWorld(pillow), *lookedAt, LyingDown,
                                                  Engine::Ease::SineInOut);
    isLying = true;
    view = Trekmont::Focus::Hide(Trekmont::ViewParts::All());
    After(LyingDown, [this] {
        if (isLying) ShopHours::Instance->GoToBed();  // unless morning came first
    });
}

void Bed::GetUp() {
    // Opening time and disabling can both lead here for the same night; the exchange lets only the
    // first call send the camera back.
    if (!std::exchange(isLying, false)) return;
    VirtualCameraController::Instance->GoBack();
    view = {};
}

void Bed::OnDisable() {
    GetUp();
    FurnitureInteract::OnDisable();
}

}  // namespace Hollwick
