/*
 * Sizes and colours a crosshair, easing its square towards a wanted size from call to call.
 * Showing and hiding both start again from zero.
 */
#include "framework/UISystem/CrosshairUI.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"

namespace Trekmont::UISystem {

void CrosshairUI::Show() {
    SetSize(0);
    Owner().SetActive(true);
}

void CrosshairUI::Hide() {
    SetSize(0);
    Owner().SetActive(false);
}

void CrosshairUI::UpdateSize(float sizeMod, float seconds) {
    const float wanted = sizeMod > 0 ? std::max(m_BaseSize * sizeMod * 10, m_SmallestSize) : 0;
    // The clamp stops a long frame from overshooting. With base 5, `sizeMod` 0.5 and 0.02 seconds,
    // the size goes from 0 a tenth of the way to 25, to 2.5.
    SetSize(m_CurrentSize + (wanted - m_CurrentSize) * Engine::Clamp01(seconds * m_SizeFadeSpeed));
}

void CrosshairUI::SetSize(float size) {
    m_CurrentSize = size;
    Owner().Get<Engine::Rect>()->Sized(size, size);
}

void CrosshairUI::SetColor(Engine::Colour colour) {
    for (const auto& image : m_Images) image->colour = colour;
}

}  // namespace Trekmont::UISystem
