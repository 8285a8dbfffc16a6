#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/HandWheel/HandTool.h"

namespace Hollwick {

/// The player's tools, and which one he holds.
class HandWheelUI_Input : public Engine::Component {
public:
    inline static Engine::Ref<HandWheelUI_Input> Instance;
    /// With the tool that the player took; none when he puts it away.
    inline static Engine::StaticEvent<const HandToolInfo*> OnTaken;

    std::vector<HandToolInfo> tools;

    HandTool Held() const { return held ? held->tool : HandTool::None; }
    /// Takes this tool instead of the current one; choosing the current one puts it away.
    void Choose(HandTool tool);
    /// Puts away what is in the hand.
    void CloseAll();

    void OnWake() override { Instance = this; }
    void OnEnable() override;

private:
    /// Shows the way to the nearest money lying about in the town.
    void GetShowMapUI();

    struct Notices {
        Engine::StaticEvent<> opens, closes;
    };
    inline static Notices notices[static_cast<int>(HandTool::Treasure) + 1];
    static constexpr Notices& Of(HandTool tool) { return notices[static_cast<int>(tool)]; }

    const HandToolInfo* held = nullptr;  // one of the tools

public:
    // Like OnTaken, but for a single tool.
    using Notice = Engine::StaticEvent<>;
    inline static Notice& OnTabletOpenUIButtonSelected = Of(HandTool::Tablet).opens;  // also when it closes the tablet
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
