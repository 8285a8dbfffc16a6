#pragma once

#include "engine/core/Gradient.h"
#include "engine/core/Ref.h"

namespace Engine {
class Box;
class SceneObject;
}  // namespace Engine

namespace Trekmont::UISystem {

/// A bar that changes its colour as it fills.
class FillBarUI {
public:
    Engine::Ref<Engine::SceneObject> m_Background;
    Engine::Ref<Engine::Box> m_FillBar;
    Engine::Gradient m_ColorGradient;

    bool Active() const { return m_Active; }
    void SetActive(bool active);
    void SetFillAmount(float fillAmount);
    void SetAlpha(float alpha);

private:
    bool m_Active = true;
};

}  // namespace Trekmont::UISystem
