/*
 * Puts up and removes one sign as the tutorial's events arrive. A started, loaded or next step
 * goes to UpdataHud, which compares its name with this component's own; a completed step goes to
 * OnCompleted. currentHud refers to the sign while there is one, and SpawnHud and DestoryHud keep
 * it up to date.
 */
#include "store/Tutorial/TutorialHUD.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "store/Tutorial/TutorialController.h"
#include "store/Tutorial/TutorialSaveListHolder.h"
#include "store/Tutorial/TuturialHudTemplate.h"

namespace Velmora::Game::Tutorial {

void TutorialHUD::OnEnable() {
    WhileEnabled(TutorialController::OnTutorialLoad, this, &TutorialHUD::UpdataHud);
    WhileEnabled(TutorialController::StartNextTutorialEvent, this, &TutorialHUD::UpdataHud);
    WhileEnabled(TutorialController::OnTutorialStarted, this, &TutorialHUD::UpdataHud);
    WhileEnabled(TutorialController::OnTutorialCompleted, this, &TutorialHUD::OnCompleted);
}

void TutorialHUD::OnFrame() {
    // Hides the sign instead of destroying it, so it can return as soon as isMeant gives true
    // again. Without isMeant this leaves the sign alone.
    if (currentHud && isMeant) currentHud->Owner().SetActive(isMeant());
}

void TutorialHUD::UpdataHud(TutorialData* step, TutorialController& controller) {
    // A null step, which the controller sends when no step is current, also removes the sign.
    if (!step || step->tutorialName != tutorialName) DestoryHud();
    else if (!currentHud && !step->hasRequirementsForActive) SpawnHud(controller);
}

void TutorialHUD::OnCompleted(TutorialController&, TutorialData* previous) {
    if (previous && previous->tutorialName == tutorialName) DestoryHud();
}

void TutorialHUD::SpawnHud(const TutorialController& controller) {
    auto& sign = hudPrefab->Make(&Owner());
    sign.SetLocalPosition(offset);
    currentHud = sign.Get<TuturialHudTemplate>();
    // Written once, when the sign is made; the text isn't refreshed while it is up.
    currentHud->stepText->SetText(controller.TutorialListHolder()->StepCounter());
}

void TutorialHUD::DestoryHud() {
    if (currentHud) currentHud->Owner().Destroy();
    // Must be cleared, as UpdataHud makes a new sign only while this is empty.
    currentHud = nullptr;
}

}  // namespace Velmora::Game::Tutorial
