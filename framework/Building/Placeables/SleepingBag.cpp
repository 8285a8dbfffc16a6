#include "framework/Building/Placeables/SleepingBag.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

/// Shows the hour, which decides whether it will be a night or a nap.
void SleepingBag::UpdateLaunguageTexts() {
    const Engine::Wording time([] {
        const auto& clock = WorldManagement::WorldManager::Instance;
        return clock ? clock->GetGameTime().GetTimeToString(true, true, false) + "  " : "";
    });
    SetInteractionText({"General1", "SleepingBag"});
    SetDescriptionText("<color=orange>" + time + Engine::Wording("General4", "SleepBedDescription") + "</color>");
}

/// Keeps the text up to date while the player looks at it.
void SleepingBag::OnFrame() {
    const auto& clock = WorldManagement::WorldManager::Instance;
    if (!HoverActive() || !clock) return;
    const int minute = clock->GetGameTime().Minutes;
    if (std::exchange(shownMinute, minute) != minute) UpdateLaunguageTexts();
}

Engine::Vec3 SleepingBag::SleepPosition() const { return Owner().PointToWorld(m_SleepPositionOffset); }

Engine::Quat SleepingBag::SleepRotation() const {
    return Engine::LookRotation(Owner().Up(), Owner().Right()) * Engine::FromEuler(m_SleepRotationOffset);
}

void SleepingBag::OnInteract(ICharacter& character) {
    auto* sleep = character.GetModule<ISleepHandler>();
    if (!sleep) return;
    Interactable::OnInteract(character);
    sleep->Sleep(*this);
}

}  // namespace Trekmont
