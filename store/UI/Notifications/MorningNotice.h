#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Tells the player in the morning which day it is, how it begins, and that there are bills to pay.
class MorningNotice : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Greet();
};

}  // namespace Velmora::UI
