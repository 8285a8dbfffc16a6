#pragma once

#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class Template;
}

namespace Trekmont {

struct ObjectDropSettings;

/// Makes things appear in front of the player's eyes and throws them gently forward.
class ObjectDropHandler : public CharacterBehaviour {
public:
    Engine::LayerMask m_DropObstacleMask = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);
    Engine::Ref<Engine::SceneObject> m_DropTransform;
    Engine::ForceMode m_DropForceMode = Engine::ForceMode::Impulse;

    /// None without a template.
    Engine::SceneObject* DropObject(const ObjectDropSettings& settings, const Engine::Template* dropped,
                                    float dropHeightMod = 1) const;

protected:
    /// Lower when the character crouches.
    float DropHeightMod() const;

private:
    void Throw(Engine::Rigidbody& body, const ObjectDropSettings& settings) const;
};

}  // namespace Trekmont
