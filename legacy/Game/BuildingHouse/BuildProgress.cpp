#include "legacy/Game/BuildingHouse/BuildProgress.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"

namespace Hollwick {

void BuildProgress::Show(float done) const {
    circleFill->fillAmount = done;
    circleFillValueText->SetText(Engine::FormatPercent(std::ceil(done * 100)));
}

/// Else whoever steps onto the site would see nothing else.
void BuildProgress::OnLateFrame() {
    constexpr float Near = 3;
    const auto* eye = Engine::Camera::Main();
    if (!eye) return;
    const float away = glm::distance(eye->Owner().Position(), Owner().Position());
    Owner().SetLocalScale(std::min(1.0f, away / Near));
}

}  // namespace Hollwick
