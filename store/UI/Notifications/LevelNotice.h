#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Velmora::UI {

/// Tells the player that he has reached a new level, which many things require.
class LevelNotice : public Engine::Component {
public:
    void OnEnable() override;

private:
    Trekmont::SoundPlayer fanfare{"level_up"};
};

}  // namespace Velmora::UI
