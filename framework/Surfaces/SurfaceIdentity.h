#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Trekmont::Surfaces {

/// Says what its collider is made of, where its looks don't.
class SurfaceIdentity : public Engine::Component {
public:
    std::string m_Surface;  // by name; empty is the usual one
};

}  // namespace Trekmont::Surfaces
