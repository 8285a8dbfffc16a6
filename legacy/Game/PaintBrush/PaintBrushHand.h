#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Hand/ToolHand.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

class HouseWalls;

/// The brush, for the walls and floors of the player's own houses. Each stroke tries the next colour, which the brush
/// shows.
class PaintBrushHand : public ToolHand {
public:
    float reach = 2.6f;
    Trekmont::SoundPlayer strokeSound;
    Engine::Ref<Engine::MeshRenderer> brush;

    bool IsOfUse() const override { return static_cast<bool>(aimedAt); }
    void OnFrame() override;

protected:
    void BeginWork() override;

private:
    /// The surface that the player looks at, if it can be painted.
    HouseWalls* Walls() const;

    Engine::Ref<HouseWalls> aimedAt;  // only if it is in one of his houses
};

}  // namespace Hollwick
