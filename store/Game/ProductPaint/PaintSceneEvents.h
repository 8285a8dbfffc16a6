#pragma once

#include "engine/core/Event.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Velmora::Game {

/// ProductPaintsManager inherits them; listeners need no more than this header.
struct PaintSceneEvents {
    inline static Engine::StaticEvent<> OnPaintSceneOpen;
    inline static Engine::StaticEvent<> OnPaintSceneClose;
    /// Also when a design became another garment.
    inline static Engine::StaticEvent<> OnProductDesigned;
    /// The uniform for men or women is new.
    inline static Engine::StaticEvent<PersonType> OnWorkerUniformCustomized;
};

}  // namespace Velmora::Game
