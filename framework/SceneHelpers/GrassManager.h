#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Trekmont {

/// How much all grass gleams in the sun, until another scene sets it.
class GrassManager : public Engine::Component {
public:
    float m_Shininess = 0.5f;

    /// The material that all grass shares.
    static const std::shared_ptr<Engine::Material>& Grass();

    void OnEnable() override;
};

}  // namespace Trekmont
