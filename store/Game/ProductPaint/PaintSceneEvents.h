#pragma once

#include "engine/core/Event.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Velmora::Game {

/// ProductPaintsManager inherits these events, so that listeners need only this header.
struct PaintSceneEvents {
    inline static Engine::StaticEvent<> OnPaintSceneOpen;
    inline static Engine::StaticEvent<> OnPaintSceneClose;
    /// Also raised when a design is turned into another garment.
    inline static Engine::StaticEvent<> OnProductDesigned;
    /// The uniform for men or women has changed.
    inline static Engine::StaticEvent<PersonType> OnWorkerUniformCustomized;
};

}  // namespace Velmora::Game
