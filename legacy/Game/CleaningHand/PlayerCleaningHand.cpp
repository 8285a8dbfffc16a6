/*
 * While the tool works, looks for a stain at the surface in view, wipes it and moves the foam
 * there. Where there is none, the player may get a hint instead: to spray a nest first, or to come
 * closer if nothing is within reach. BeginWork and EndWork start and stop the sound around this.
 */
#include "legacy/Game/CleaningHand/PlayerCleaningHand.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "legacy/Game/CleaningHand/StainCollide.h"
#include "store/UI/Refusal.h"

namespace Hollwick {

void PlayerCleaningHand::BeginWork() {
    // 0 lets the first Work call announce a wipe at once; later ones follow at least half a second
    // apart.
    strokeEnds = 0;
    me_Sound->Play();
}

void PlayerCleaningHand::Work(float seconds) {
    constexpr float Stroke = 0.5f;
    if (Engine::Time::Now() >= strokeEnds) {
        Announce("On Wipe");
        strokeEnds = Engine::Time::Now() + Stroke;
    }
    const auto touched = SurfaceInView(reach);
    auto* stain = touched ? StainCollide::At(touched->point) : nullptr;
    Foam(stain != nullptr);
    if (!stain) {
        if (touched) {
            if (BugHouseDirty::At(touched->point)) Velmora::UI::Refusal::Say("SprayFirst");
        } else {
            AskCloserTo<StainCollide>(reach);
            AskCloserTo<BugHouseDirty>(reach);
        }
        return;
    }
    Velmora::UI::Refusal::Dismiss();
    balloon->SetPosition(touched->point + touched->normal * 0.05f);
    stain->Wipe(seconds);
}

void PlayerCleaningHand::EndWork() {
    me_Sound->Stop();
    Announce("On Rest");
    Foam(false);
}

void PlayerCleaningHand::Foam(bool value) {
    if (balloon->ActiveSelf() != value) balloon->SetActive(value);
}

}  // namespace Hollwick
