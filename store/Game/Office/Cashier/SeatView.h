#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

class CashierController;

/// Turns the player's view to the goods when he sits down at the register. When he has got up, he can sit down again
/// while looking at the queue.
class SeatView : public Engine::Component {
public:
    /// Above the counter, for a player standing at the seat. Seen from elsewhere it would block what is behind it.
    Engine::Ref<Engine::SceneObject> reach;

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void LookAtGoods() const;

    Engine::Ref<CashierController> cashier;
};

}  // namespace Velmora::Game
