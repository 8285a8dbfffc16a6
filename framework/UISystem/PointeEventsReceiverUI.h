#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Trekmont::UISystem {

/// Tells others how the pointer drags and scrolls over its area.
class PointeEventsReceiverUI : public Engine::Component, public Engine::IPointerListener {
public:
    using PointerEventCallback = Engine::Event<Engine::PointerEvent&>;
    PointerEventCallback onDrag, onScroll;

    void OnDrag(Engine::PointerEvent& event) override { onDrag(event); }
    void OnScroll(Engine::PointerEvent& event) override { onScroll(event); }
};

}  // namespace Trekmont::UISystem
