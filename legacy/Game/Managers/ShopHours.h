#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Opens the town's businesses each morning and closes them in the evening. Nobody has to end the day: after a while
/// the next one begins.
class ShopHours : public Engine::Component {
public:
    float eveningSeconds = 25;

    void OnEnable() override;
    void OnFrame() override;

private:
    Engine::Sequence Night();

    Engine::SequenceHandle night;
};

}  // namespace Hollwick
