#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Tells the player that his order has arrived, or why it hasn't.
class DeliveryNotice : public Engine::Component {
public:
    void OnEnable() override;
};

}  // namespace Velmora::UI
