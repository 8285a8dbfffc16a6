#include "store/UI/Computer/ComputerController.h"

#include "AdsNetwork/AdsInitializer.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/PaintingSystem/PaintingBrushController.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game::Computer {

ComputerController::ComputerController() { hasSecondButton = true; }

void ComputerController::OnWake() { placeable = Owner().Get<Placeable>(); }

void ComputerController::OnEnable() {
    KeyedInteractable::OnEnable();
    WhileEnabled(EventManager::computerScreenExit, this, &ComputerController::CloseComputerScreen);
    WhileEnabled(PaintingBrushController::PaintBrushPositionResetEvent, this, &ComputerController::TakeBack);
}

void ComputerController::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"VelmoraGeneralTable", "Use"});
    m_InteractionTextSecondButton = {"General", "Carry"};
}

void ComputerController::TakeBack(PaintingBrushController& brush) {
    if (paintBrushSpawnPosition) brush.Owner().SetPose(paintBrushSpawnPosition->Position(), Engine::NoRotation);
}

void ComputerController::OnInteract(Trekmont::ICharacter& character) {
    constexpr float SittingDown = 0.3f;
    Interactable::OnInteract(character);
    interacted = true;
    SetInteractionEnabled(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
    computerCam->SetActive(true);
    AfterReal(SittingDown, [this] {
        if (interacted) computerUI->SetActive(true);
    });
    focus = Trekmont::Focus::Take(Inputs::PlayerActionType::Pause, {.hud = true, .topBar = true}, [this] { GoBack(); });
    EventManager::computerScreenEnter();
}

void ComputerController::OnInteractSecondButton(Trekmont::ICharacter& character) {
    Interactable::OnInteractSecondButton(character);
    placeable->StartMove(false);
}

/// He may get up before the screen has opened.
void ComputerController::GoBack() {
    if (computerUI->IsActive()) computerUI->Get<UI::ComputerUI>()->GoBack();
    else EventManager::computerScreenExit();
}

void ComputerController::CloseComputerScreen() {
    if (!std::exchange(interacted, false)) return;
    SetInteractionEnabled(true);
    computerCam->SetActive(false);
    computerUI->SetActive(false);
    focus = {};
    if (AdsInitializer::CanAdvertise()) AdsInitializer::LoadBanner();
}

}  // namespace Velmora::Game::Computer
