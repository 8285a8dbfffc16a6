#pragma once

#include "engine/scene/Component.h"
#include "framework/Vitals/IDeathModule.h"

namespace Engine {
class Rigidbody;
}

namespace Trekmont {

/// The head falls to the ground, and the view with it.
class RigidbodyDeathModule : public Engine::Component, public IDeathModule {
public:
    Engine::Ref<Engine::SceneObject> m_CharacterView;
    Engine::Ref<Engine::Rigidbody> m_HeadRigidbody;  // its object is switched off in life

    void OnWake() override;
    void DoDeathEffects(ICharacter& character) override;
    void DoRespawnEffects(ICharacter& character) override;

private:
    Engine::Ref<Engine::SceneObject> m_CameraStartParent;
    Engine::Vec3 m_CameraStartPosition{0};
    Engine::Quat m_CameraStartRotation = Engine::NoRotation;
};

}  // namespace Trekmont
