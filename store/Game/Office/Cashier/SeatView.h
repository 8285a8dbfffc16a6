#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Whoever sits down at its register looks at the goods, wherever he looked before.
class SeatView : public Engine::Component {
public:
    void OnEnable() override;

private:
    void LookAtGoods();
};

}  // namespace Velmora::Game
