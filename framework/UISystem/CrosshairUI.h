#pragma once

#include <vector>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class Graphic;
}

namespace Trekmont::UISystem {

/// One kind of crosshair. It opens up and closes like an eye.
class CrosshairUI : public Engine::Component {
public:
    float m_BaseSize = 5;
    float m_SmallestSize = 0;  // however well the player aims
    float m_SizeFadeSpeed = 5;
    std::vector<Engine::Ref<Engine::Graphic>> m_Images;

    void Show();
    void Hide();
    /// Eases towards ten times its base size, times `sizeMod`.
    void UpdateSize(float sizeMod, float seconds);
    void SetSize(float size);
    void SetColor(Engine::Colour colour);

    void OnWake() override { SetSize(0); }

private:
    float m_CurrentSize = 0;
};

}  // namespace Trekmont::UISystem
