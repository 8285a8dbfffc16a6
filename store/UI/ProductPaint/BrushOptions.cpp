/*
 * Connects the size slider, picker and swatches to the brush in the painting hand: using a control
 * writes to the brush, and enabling the page loads the controls from it again.
 */
#include "store/UI/ProductPaint/BrushOptions.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Velmora::Game::ProductPaint::UI {

constexpr float Millimetre = 0.001f;

void BrushOptions::OnWake() {
    // The slider counts in thousandths of the brush's unit: 20 on it gives a radius of 0.02.
    size->OnChanged.Add(this, [this](float value) { hand->brush.radius = value * Millimetre; });
    if (fill) fill->OnClick.Add(&*hand, &PaintingHand::PaintAll);
    if (picker) picker->OnChanged.Add(this, &BrushOptions::Take);
    for (std::size_t i = 0; i < swatches.size(); ++i) {
        swatches[i]->OnClick.Add(this, [this, i] {
            picker->SetQuietly(colours[i]);
            Take(colours[i]);
        });
    }
}

void BrushOptions::OnEnable() {
    size->SetQuietly(hand->brush.radius / Millimetre);
    if (!picker) return;
    picker->SetQuietly(hand->brush.colour);
    // Writes back the colour the brush already has, just to mark the matching swatch.
    Take(hand->brush.colour);
}

void BrushOptions::Take(const Engine::Colour& colour) {
    hand->brush.colour = colour;
    for (std::size_t i = 0; i < swatches.size(); ++i) swatches[i]->SetSelected(colours[i] == colour);
}

}  // namespace Velmora::Game::ProductPaint::UI
