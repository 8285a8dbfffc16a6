#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Trekmont {

/// How much all grass gleams in the sun, for as long as no other scene says otherwise.
class GrassManager : public Engine::Component {
public:
    float m_Shininess = 0.5f;

    /// What everything wears that is grass.
    static const std::shared_ptr<Engine::Material>& Grass();

    void OnEnable() override;
};

}  // namespace Trekmont
