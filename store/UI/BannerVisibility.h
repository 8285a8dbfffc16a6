#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Shows the banner only while the player walks about with empty hands. Otherwise it would cover what he holds, serves,
/// reads or presses, or the speed and fuel of his car.
class BannerVisibility : public Engine::Component {
public:
    void OnFrame() override;
    void OnDisable() override;
};

}  // namespace Velmora::UI
