#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Tells the player that what he ordered is there, or why it isn't.
class DeliveryNotice : public Engine::Component {
public:
    void OnEnable() override;
};

}  // namespace Velmora::UI
