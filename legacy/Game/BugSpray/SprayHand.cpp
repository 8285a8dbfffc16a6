/*
 * Runs the spray can: sound and puff last from BeginWork to EndWork, and Work in between aims the
 * puff and sprays the nest near the point in view.
 */
#include "legacy/Game/BugSpray/SprayHand.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "store/UI/Refusal.h"

namespace Hollwick {

void SprayHand::BeginWork() {
    Announce("On Spray");
    me_Sound->Play();
    puff->SetActive(true);
}

void SprayHand::Work(float seconds) {
    const auto met = SurfaceInView(maxRayDistance);
    // With no surface in reach the puff points straight ahead, to the end of the range.
    const auto aim = met ? met->point : Character()->ViewTransform()->PointToWorld({0, 0, maxRayDistance});
    puff->SetRotation(Engine::LookRotation(aim - puff->Position()));
    // The puff is already turned by now, so it follows the view even when nothing is hit.
    if (!met) return AskCloserTo<BugHouseDirty>(maxRayDistance);
    auto* nest = BugHouseDirty::At(met->point);
    if (!nest) return;
    Velmora::UI::Refusal::Dismiss();
    nest->Spray(met->point, seconds);
}

void SprayHand::EndWork() {
    puff->SetActive(false);
    me_Sound->Stop();
}

}  // namespace Hollwick
