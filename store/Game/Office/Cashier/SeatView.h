#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

class CashierController;

/// Whoever sits down at its register looks at the goods, wherever he looked before. Whoever has got up can sit down
/// again while he looks at the queue.
class SeatView : public Engine::Component {
public:
    /// Above the counter, for who stands at the seat. Seen from elsewhere it would hide what is behind it.
    Engine::Ref<Engine::SceneObject> reach;

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void LookAtGoods() const;

    Engine::Ref<CashierController> cashier;
};

}  // namespace Velmora::Game
