#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Hand/ToolHand.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

class HouseWalls;

/// The brush, for the walls and floors of the player's own houses. Each stroke tries another colour: the one that is on
/// the brush.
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
    /// What he looks at, if it can be painted.
    HouseWalls* Walls() const;

    Engine::Ref<HouseWalls> aimedAt;  // and his own
};

}  // namespace Hollwick
