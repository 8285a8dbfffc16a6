#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

enum class HandTool { None, Tablet, GarageControl, Sponge, Spray, PaintBrush, Expression };

/// Knows which tool the player has in his hand, and tells the tools when they are taken and put away.
class HandWheelUI_Input : public Engine::Component {
public:
    using Notice = Engine::StaticEvent<>;
    inline static Engine::Ref<HandWheelUI_Input> Instance;

    inline static Notice OnTabletOpenUIButtonSelected;  // opens it, or closes it when it is open
    inline static Notice OnGarageControlOpenUIButtonSelected, OnGarageControlClose;
    inline static Notice OnSpongeOpenUIButtonSelected, OnSpongeClose;
    inline static Notice OnSprayOpenUIButtonSelected, OnSprayClose;
    inline static Notice OnPaintBrushOpenUIButtonSelected, OnPaintBrushClose;
    inline static Notice OnExpressionUIButtonSelected, OnExpressionClose;

    HandTool Held() const { return held; }
    /// Takes it instead of the one that is out; that one itself is put away. The tablet has its own screen and is never
    /// held.
    void Choose(HandTool tool);
    /// Puts away what is in the hand.
    void CloseAll();

    void OnWake() override { Instance = this; }

private:
    HandTool held = HandTool::None;
};

}  // namespace Hollwick
