#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// The board over the office's door. Each child is a model of it; one of them is shown.
class OfficeSign : public Engine::Component {
public:
    void UpdateSign(int model);
};

}  // namespace Hollwick
