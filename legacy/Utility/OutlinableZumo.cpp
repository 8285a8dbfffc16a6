#include "legacy/Utility/OutlinableZumo.h"

#include <algorithm>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Interaction/IProductSlot.h"

namespace Velmora {

void OutlinableZumo::OnStart() {
    if (!PlaceableInteractInfo) SetFrontParameters(startcolor, 1);
}

void OutlinableZumo::ActiveOutline(bool isProductOutlineHelper) {
    if (ProductOutlineHelperActive() && !isProductOutlineHelper) SetFrontParameters(startcolor, 1);
    Show(true);
}

void OutlinableZumo::DisableOutline() {
    const bool hints = PlaceableInteractInfo && PlaceableInteractInfo->HasRoom();
    if (hints) SetFrontParameters(HelperColour, HelperWidth);
    Show(hints);
    // Hints on parts of it, such as the sign of a slot, outlast the look at the whole.
    for (auto* part : Owner().GetAllInChildren<OutlinableZumo>())
        if (part != this && part->ProductOutlineHelperActive()) part->DisableOutline();
}

void OutlinableZumo::SetFrontParameters(Engine::Colour colour, float dilateShift) {
    productHelperColor = colour;
    width = dilateShift;
    if (shown) Show(true);
}

void OutlinableZumo::Show(bool value) {
    constexpr float Thinnest = 1.5f, Normal = 3;  // pixels at 720 lines
    shown = value;
    // Parts may have been added or removed since the last time, as products are.
    for (auto* renderer : Owner().GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)) {
        renderer->outline = productHelperColor.WithAlpha(value ? productHelperColor.a : 0);
        renderer->outlineWidth = std::max(Thinnest, Normal * width);
    }
}

}  // namespace Velmora
