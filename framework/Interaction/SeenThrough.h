#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// For what is solid, but mostly air: whoever looks into it means what is behind, if he can use that. What can be seen
/// of it needs a reach of its own.
class SeenThrough : public Engine::Component {
public:
    virtual bool IsOpen() const { return true; }
};

}  // namespace Trekmont
