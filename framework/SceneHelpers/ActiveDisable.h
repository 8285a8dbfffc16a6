#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Hides its object from players who read from the right, or from all others.
class ActiveDisable : public Engine::Component {
public:
    bool disableIfArabic = false;
    bool disableIfNotArabic = false;

    void OnStart() override;
};

}  // namespace Trekmont
