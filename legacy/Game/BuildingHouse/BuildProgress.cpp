/*
 * Puts the progress on ring and label; the label rounds up, so 0.991 already reads as 100 percent.
 */
#include "legacy/Game/BuildingHouse/BuildProgress.h"

#include <cmath>

#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"

namespace Hollwick {

void BuildProgress::Show(float done) const {
    circleFill->fillAmount = done;
    circleFillValueText->SetText(Engine::FormatPercent(std::ceil(done * 100)));
}

}  // namespace Hollwick
