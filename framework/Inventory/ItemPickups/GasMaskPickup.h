#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

class GasMaskSaveLoad;

/// Beside a gas mask's ItemPickup: counts, once, that it was found, and has that saved.
class GasMaskPickup : public Engine::Component {
public:
    Engine::Ref<GasMaskSaveLoad> m_SaveLoad;  // none: on this object or above it, if there is one

    void OnWake() override;

private:
    void OnPickedUp();
};

}  // namespace Trekmont
