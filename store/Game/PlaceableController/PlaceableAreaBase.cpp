/*
 * Finds a display's slots and outline on waking, and switches the outline once per hover.
 */
#include "store/Game/PlaceableController/PlaceableAreaBase.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

namespace Velmora::Game {

void PlaceableAreaBase::OnWake() {
    if (!outlinableZumo) outlinableZumo = Owner().GetInParents<OutlinableZumo>();
    // A list set by hand is kept, as its order matters. Otherwise inactive slots are collected
    // too.
    if (!placeableInteractInfoList.empty()) return;
    for (auto* slot : Owner().GetAllInChildren<PlaceableInteractInfo>(Engine::Inactive::Include))
        placeableInteractInfoList.push_back(slot);
}

void PlaceableAreaBase::OnHoverStart() {
    // The flag changes even without an outline, so derived classes can rely on it.
    if (!std::exchange(hoverActive, true) && outlinableZumo) outlinableZumo->ActiveOutline(false);
}

void PlaceableAreaBase::OnHoverEnd() {
    if (std::exchange(hoverActive, false) && outlinableZumo) outlinableZumo->DisableOutline();
}

}  // namespace Velmora::Game
