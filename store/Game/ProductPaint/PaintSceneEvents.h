#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

/// ProductPaintsManager inherits them; listeners need no more than this header.
struct PaintSceneEvents {
    inline static Engine::StaticEvent<> OnPaintSceneOpen;
    inline static Engine::StaticEvent<> OnPaintSceneClose;
};

}  // namespace Velmora::Game
