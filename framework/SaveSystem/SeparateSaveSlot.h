#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Gives its scene a saved game of its own, beside the shop's. A program that is started there continues it.
class SeparateSaveSlot : public Engine::Component {
public:
    int slot = 1;

    void OnWake() override;
    void OnStart() override;
    void OnDestroy() override;
};

}  // namespace Trekmont
