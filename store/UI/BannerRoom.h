#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Lets the banner appear only to somebody who walks about with empty hands. Else it would lie on what he holds,
/// serves, reads or presses.
class BannerRoom : public Engine::Component {
public:
    void OnFrame() override;
    void OnDisable() override;
};

}  // namespace Velmora::UI
