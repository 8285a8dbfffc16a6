#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Hand/ToolHand.h"

namespace Hollwick {

/// The brush, for the walls and floors of the player's own houses. Each stroke tries another colour.
class PaintBrushHand : public ToolHand {
public:
    float reach = 2.6f;
    Trekmont::SoundPlayer strokeSound;

protected:
    void BeginWork() override;
};

}  // namespace Hollwick
