/*
 * Turns a click into a share of the picture, flipping y because the layout runs downwards and
 * OnPicked counts from the bottom; buttons other than 0 raise OnCleared instead.
 */
#include "legacy/Game/NavigationMap/NavigationMapImage.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"

namespace Hollwick {

void NavigationMapImage::OnPointerClick(Engine::PointerEvent& event) {
    if (event.button != 0) return OnCleared();
    const auto& rect = *Owner().Get<Engine::Rect>();
    const auto point = rect.FromScreen(event.position);
    if (!point) return;
    const auto area = rect.LayoutArea();
    const auto share = (*point - area.min) / area.Size();
    OnPicked({share.x, 1 - share.y});
}

}  // namespace Hollwick
