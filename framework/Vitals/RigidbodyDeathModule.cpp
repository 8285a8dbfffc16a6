/*
 * Lets the view drop with a loose head on death and puts it back on respawn. DoDeathEffects notes
 * where the view hung before tying it to the head, and DoRespawnEffects relies on those notes, so
 * it needs a death before it.
 */
#include "framework/Vitals/RigidbodyDeathModule.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

using Engine::ForceMode;
using Engine::KeepPose;
using Engine::Vec3;

void RigidbodyDeathModule::OnWake() { m_HeadRigidbody->Owner().SetActive(false); }

void RigidbodyDeathModule::DoDeathEffects(ICharacter& character) {
    m_CameraStartParent = m_CharacterView->Parent();
    m_CameraStartPosition = m_CharacterView->LocalPosition();
    m_CameraStartRotation = m_CharacterView->LocalRotation();

    auto& head = m_HeadRigidbody->Owner();
    // The head takes the pose of the view before it is switched on, so the fall starts at the
    // eyes.
    head.SetPose(m_CharacterView->Position(), m_CharacterView->Rotation());
    head.SetActive(true);
    m_CharacterView->SetParent(&head);

    const auto* motor = character.GetModule<ICharacterMotor>();
    const Vec3 push = motor ? motor->Velocity() * 0.5f : Vec3(0);
    // Keeps the push at length 1 or less: a speed of 6 gives 3 / 3 = 1, a speed of 1 gives 0.5 / 1
    // = 0.5. The lower bound of 1 also avoids dividing by zero when he stood still.
    m_HeadRigidbody->AddForce(push / std::max(glm::length(push), 1.0f), ForceMode::Impulse);
    // Centred on zero, from -17.5 to 17.5, so the head may roll either way.
    const auto spin = [] { return (Engine::Random::Range(0.0f, 1.0f) - 0.5f) * 35; };
    const float x = spin(), y = spin(), z = spin();
    m_HeadRigidbody->AddRelativeTorque({x, y, z}, ForceMode::Impulse);
}

void RigidbodyDeathModule::DoRespawnEffects(ICharacter&) {
    m_CharacterView->SetParent(m_CameraStartParent.Get(), KeepPose::Local);
    m_CharacterView->SetLocalPosition(m_CameraStartPosition);
    m_CharacterView->SetLocalRotation(m_CameraStartRotation);
    // Comes last, when the view no longer hangs on the head.
    m_HeadRigidbody->Owner().SetActive(false);
}

}  // namespace Trekmont
