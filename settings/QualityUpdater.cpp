/*
 * Hides its objects on low or medium quality, as its flags ask, each time settings are applied.
 */
#include "settings/QualityUpdater.h"

#include "settings/TunewellRunner.h"

namespace Tunewell {

void QualityUpdater::OnEnable() { WhileEnabled(TunewellRunner::onApplySettings, this, &QualityUpdater::CloseActive); }

void QualityUpdater::CloseActive() {
    const auto* runner = TunewellRunner::Instance();
    if (!runner) return;
    const bool low = runner->IsLow();
    if (closeOnLow) SetObjectsActive(!low);
    // Skipped on low, so that it can't show again what closeOnLow has just hidden.
    if (closeOnMedium && !low) SetObjectsActive(!runner->IsMedium());
}

void QualityUpdater::SetObjectsActive(bool value) {
    for (const auto& object : objects) {
        if (object) object->SetActive(value);
    }
}

}  // namespace Tunewell
