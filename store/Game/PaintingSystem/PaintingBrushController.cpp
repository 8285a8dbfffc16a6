/*
 * Brings together the paints chosen in the store and the area that the player looks at. Hover
 * events set the target, the store delivers one paint for walls and one for the ground, and the
 * paint button hands the fitting one to the area, which handles payment and material. A loaded
 * game and a new day both lead to ResetPaintBrushPosition, which asks its listeners to put the
 * roller back.
 */
#include "store/Game/PaintingSystem/PaintingBrushController.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Input/Focus.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/ScriptableObjects/Paint/PaintData.h"
#include "store/UI/Paint/PaintUI.h"

namespace Velmora::Game {

using Engine::Time;
using Trekmont::KeyboardEvents;

void PaintingBrushController::OnEnable() {
    FurnitureInteract::OnEnable();
    WhileEnabled(PaintableArea::OnPaintableAreaHoverStart, this, &PaintingBrushController::StartHover);
    WhileEnabled(PaintableArea::OnPaintableAreaHoverEnd, this, &PaintingBrushController::EndHover);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &PaintingBrushController::ResetPaintBrushPosition);
    WhileEnabled(Trekmont::WorldManagement::WorldManager::OnNextDayStarted, this,
                 &PaintingBrushController::ResetPaintBrushPosition);
    WhileEnabled(UI::PaintUI::OnClosePaintStore, this, &PaintingBrushController::SetSelectedPaints);
    WhileEnabled(KeyboardEvents::PaintButtonClickEvent, this, &PaintingBrushController::PaintButtonClick);
    WhileEnabled(KeyboardEvents::OpenPaintStoreOpenButtonClickEvent, this,
                 &PaintingBrushController::OpenPaintStoreButtonClick);
}

void PaintingBrushController::ResetPaintBrushPosition() {
    if (carryable->IsCurrentlyMoving() && Owner().Parent())
        return;  // taken from the player's hands, it would hang in the air
    PaintBrushPositionResetEvent(*this);
    // Comes after the event, whose listeners may have moved the roller to another place.
    if (auto* small = Owner().Get<CanBePutStandPlaceable>()) small->CheckConnectedPlace();
}

void PaintingBrushController::OnInteractSecondButton(Trekmont::ICharacter& character) {
    if (!needLevelForInteract || IsLevelRequired()) FurnitureInteract::OnInteractSecondButton(character);
}

// --- painting ---------------------------------------------------------------------------------------------------

PaintingBrushController::Paint PaintingBrushController::PaintFor(const PaintableArea& area) const {
    // Every area type other than Wall gets the ground paint.
    return area.paintAreaType == PaintAreaType::Wall ? selectedWallPaint : selectedGroundPaint;
}

void PaintingBrushController::StartHover(PaintableArea& area) {
    paintableArea = area;
    area.Offer(PaintFor(area));
    Dip(PaintFor(area));
}

void PaintingBrushController::EndHover(PaintableArea& area) {
    // When the view passes from area A to B, B's start may come before A's end. The comparison
    // keeps A's late end from clearing B.
    if (paintableArea == &area) paintableArea = nullptr;
}

void PaintingBrushController::SetSelectedPaints(Paint wall, Paint ground) {
    // Both comparisons need the old choice, so the fields are set afterwards. If both paints
    // changed, the sleeve ends up in the ground colour, as that is dipped last.
    if (wall != selectedWallPaint) Dip(wall);
    if (ground != selectedGroundPaint) Dip(ground);
    selectedWallPaint = wall;
    selectedGroundPaint = ground;
}

void PaintingBrushController::Dip(Paint paint) {
    // Without a paint the sleeve keeps its last colour.
    if (sleeve && paint) sleeve->OwnMaterial().slots[Engine::Material::Main] = paint->paintIcon.colour;
}

bool PaintingBrushController::CanPaint() const {
    constexpr float Pause = 0.1f;
    // Both buttons share this time stamp: after the store is opened at 10.0, painting is refused
    // until 10.1. The initial -1 lets a press at time 0 through, as 0 - (-1) is more than the
    // pause.
    return !Trekmont::Focus::IsPaused() && carryable->IsCurrentlyMoving() && Time::Now() - lastKeyDownTime >= Pause;
}

void PaintingBrushController::OpenPaintStoreButtonClick() {
    if (!CanPaint()) return;
    lastKeyDownTime = Time::Now();
    UI::PaintUI::OpenPaintStoreEvent();
}

void PaintingBrushController::PaintButtonClick() {
    constexpr float BetweenMessages = 0.5f;
    if (!CanPaint() || !paintableArea) return;
    const auto paint = PaintFor(*paintableArea);
    // With no paint chosen, presses at 5.0 and 5.3 give one message. The second press goes on to
    // Painted, which does nothing without a paint.
    if (!paint && Time::Now() - lastSendMessageTime > BetweenMessages) {
        lastSendMessageTime = Time::Now();
        const bool isWall = paintableArea->paintAreaType == PaintAreaType::Wall;
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
            {"General2", isWall ? "ChooseWallPaintMessage" : "ChooseGroundPaintMessage"}, false);
    }
    lastKeyDownTime = Time::Now();
    paintableArea->Painted(paint);
}

}  // namespace Velmora::Game
