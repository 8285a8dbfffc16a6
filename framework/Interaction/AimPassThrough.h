#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// For things that are solid but mostly air: looking into one means what is behind it, if that is usable. The parts
/// that can be seen need a reach of their own.
class AimPassThrough : public Engine::Component {
public:
    virtual bool IsOpen() const { return true; }
};

}  // namespace Trekmont
