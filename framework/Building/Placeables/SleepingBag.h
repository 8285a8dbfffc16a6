#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/Sleeping/ISleepingPlace.h"

namespace Trekmont {

/// Characters that can sleep lie down in it, looking at the sky.
class SleepingBag : public Interactable, public ISleepingPlace {
public:
    Engine::Vec3 m_SleepPositionOffset{0};  // in its own axes
    Engine::Vec3 m_SleepRotationOffset{0};  // from looking straight up, with the head where x points

    Engine::SceneObject& Object() const override { return Owner(); }
    Engine::Vec3 SleepPosition() const override;
    Engine::Quat SleepRotation() const override;
    void OnWake() override { UpdateLaunguageTexts(); }
    void OnFrame() override;
    void OnInteract(ICharacter& character) override;

private:
    void UpdateLaunguageTexts();  // its name, and what it is for

    int shownMinute = 0;
};

}  // namespace Trekmont
