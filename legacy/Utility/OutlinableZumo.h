#pragma once

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Velmora {
namespace Game {
class IProductSlot;
}

/// Outlines an object while the player looks at it. A product slot borrows the outline to show that the product in the
/// player's hands fits there.
class OutlinableZumo : public Engine::Component {
public:
    static constexpr Engine::Colour HelperColour{4 / 255.0f, 1, 17 / 255.0f};
    static constexpr float HelperWidth = 0.05f;

    Engine::Colour startcolor{0, 155 / 255.0f, 1};
    /// The slot whose hint uses this outline.
    Engine::Ref<Game::IProductSlot> PlaceableInteractInfo;

    /// Only the slot's hint passes true; all others get the normal look.
    void ActiveOutline(bool isProductOutlineHelper);
    void DisableOutline();
    /// A dilate shift of 1 is the normal width.
    void SetFrontParameters(Engine::Colour colour, float dilateShift);
    /// A slot's hint owns the outline.
    bool ProductOutlineHelperActive() const { return static_cast<bool>(PlaceableInteractInfo); }
    bool IsShown() const { return shown; }

    void OnStart() override;

private:
    void Show(bool value);

    Engine::Colour productHelperColor;  // the current colour
    float width = 1;
    bool shown = false;
};

}  // namespace Velmora
