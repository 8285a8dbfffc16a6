#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Beside a gas mask's ItemPickup: counts that somebody found it, and has that noted by the GasMaskSaveLoad above it,
/// if there is one.
class GasMaskPickup : public Engine::Component {
public:
    void OnWake() override;

private:
    void OnPickedUp();
};

}  // namespace Trekmont
