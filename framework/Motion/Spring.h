#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "framework/Motion/SpringForce.h"

namespace Trekmont {

/// Gives way to pushes and comes back to rest at zero, each axis by itself. It swings in physics steps and is read
/// every frame, so it feels the same at any frame rate.
class Spring {
public:
    struct Settings {
        Engine::Vec3 Stiffness{90};
        Engine::Vec3 Damping{10};
    };

    /// `lerpSpeed` smooths what is read; 0 doesn't. `maxDistributedFrames` bounds how long a push can last.
    Spring(Settings data, float lerpSpeed, int maxDistributedFrames = 1);
    void Adjust(const Settings& data) { m_Stiffness = data.Stiffness, m_Damping = data.Damping; }
    void Reset();

    void AddForce(Engine::Vec3 force);
    void AddForce(const SpringForce& force) { AddDistributedForce(force.Force, force.Distribution); }
    /// One share at once, the others in the coming physics steps.
    void AddDistributedForce(Engine::Vec3 force, int distribution);

    void FixedStep(float deltaTime);
    void FrameStep(float deltaTime);
    Engine::Vec3 Position() const { return m_Position; }
    /// The same, read as Euler angles.
    Engine::Quat Rotation() const { return Engine::FromEuler(m_Position); }

private:
    void Integrate(float deltaTime);

    Engine::Vec3 m_Stiffness, m_Damping;
    float m_LerpSpeed;
    Engine::Vec3 m_TargetPosition{0};  // where it really is
    Engine::Vec3 m_Position{0};        // where it is seen
    Engine::Vec3 m_Velocity{0};
    std::vector<Engine::Vec3> m_DistributedForces;  // for the coming steps
};

}  // namespace Trekmont
