#pragma once

#include "engine/core/Gradient.h"
#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class CanvasGroup;
class Ring;
}  // namespace Engine

namespace Trekmont::WieldableSystem {

/// How far a bow is drawn; there only while it is.
class ChargeUI : public FirearmUI {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::Ring> m_ChargeFillImage;
    Engine::Gradient m_FillGradient;

    void OnInterfaceUpdate() override;
};

}  // namespace Trekmont::WieldableSystem
