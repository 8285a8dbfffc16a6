#include "legacy/Game/BugSpray/SprayHand.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"

namespace Hollwick {

void SprayHand::BeginWork() {
    Announce("On Spray");
    me_Sound->Play();
    puff->SetActive(true);
}

void SprayHand::Work(float seconds) {
    const auto met = LooksAt(maxRayDistance);
    if (!met) return AskCloserTo<BugHouseDirty>(maxRayDistance);
    if (auto* nest = BugHouseDirty::At(met->point)) nest->Spray(met->point, seconds);
}

void SprayHand::EndWork() {
    puff->SetActive(false);
    me_Sound->Stop();
}

}  // namespace Hollwick
