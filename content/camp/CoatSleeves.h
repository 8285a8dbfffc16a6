#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// On the player: his arms show the coat that he wears.
class CoatSleeves : public Engine::Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void Update();
};

}  // namespace Velmora
