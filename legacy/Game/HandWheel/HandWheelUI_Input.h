#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/HandWheel/HandTool.h"

namespace Hollwick {

/// The player's tools, and which one he has in his hand.
class HandWheelUI_Input : public Engine::Component {
public:
    inline static Engine::Ref<HandWheelUI_Input> Instance;
    /// What he took. None when he put it away.
    inline static Engine::StaticEvent<const HandToolInfo*> OnTaken;

    std::vector<HandToolInfo> tools;

    HandTool Held() const { return held ? held->tool : HandTool::None; }
    /// Takes it instead of the one that is out; that one itself is put away.
    void Choose(HandTool tool);
    /// Puts away what is in the hand.
    void CloseAll();

    void OnWake() override { Instance = this; }
    void OnEnable() override;

private:
    /// Leads to the nearest money that lies about in the town.
    void GetShowMapUI();

    struct Notices {
        Engine::StaticEvent<> opens, closes;
    };
    inline static Notices notices[static_cast<int>(HandTool::Treasure) + 1];
    static constexpr Notices& Of(HandTool tool) { return notices[static_cast<int>(tool)]; }

    const HandToolInfo* held = nullptr;  // one of the tools

public:
    // OnTaken, for who cares about a single tool.
    using Notice = Engine::StaticEvent<>;
    inline static Notice& OnTabletOpenUIButtonSelected = Of(HandTool::Tablet).opens;  // or closes it
    inline static Notice& OnGarageControlOpenUIButtonSelected = Of(HandTool::GarageControl).opens;
    inline static Notice& OnGarageControlClose = Of(HandTool::GarageControl).closes;
    inline static Notice& OnSpongeOpenUIButtonSelected = Of(HandTool::Sponge).opens;
    inline static Notice& OnSpongeClose = Of(HandTool::Sponge).closes;
    inline static Notice& OnSprayOpenUIButtonSelected = Of(HandTool::Spray).opens;
    inline static Notice& OnSprayClose = Of(HandTool::Spray).closes;
    inline static Notice& OnPaintBrushOpenUIButtonSelected = Of(HandTool::PaintBrush).opens;
    inline static Notice& OnPaintBrushClose = Of(HandTool::PaintBrush).closes;
    inline static Notice& OnExpressionUIButtonSelected = Of(HandTool::Expression).opens;
    inline static Notice& OnExpressionClose = Of(HandTool::Expression).closes;
    inline static Notice& OnTreasureUIButtonSelected = Of(HandTool::Treasure).opens;
    inline static Notice& OnTreasureClose = Of(HandTool::Treasure).closes;
};

}  // namespace Hollwick
