#include "legacy/Game/BuildingHouse/BuildProgress.h"

#include <cmath>
#include <string>

#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"

namespace Hollwick {

void BuildProgress::Show(float done) const {
    circleFill->fillAmount = done;
    circleFillValueText->SetText(std::to_string(static_cast<int>(std::ceil(done * 100))) + "%");
}

}  // namespace Hollwick
