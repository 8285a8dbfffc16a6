#pragma once

#include "framework/Motion/Easings.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class ICharacterMotor;
}

namespace Trekmont::CameraSystem {

/// Keeps the eyes at their height: gently over steps, and down when the character crouches. Belongs on the head.
class CameraHeightController : public CharacterBehaviour, public ISaveableComponent {
public:
    float m_YLerpSpeed = 7;  // shares of the remaining way, a second
    struct EasingOptions {
        Easings::Function Function = Easings::Function::QuadraticEaseInOut;
        float Duration = 0.3f;
    } m_HeightEasing;

    Engine::ValueList SaveMembers() override { return {m_CurrentOffsetOnY}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnInitialized() override;

private:
    void OnHeightChanged(float height);
    Engine::Sequence ChangeHeight(float target);
    void UpdatePosition();
    float WantedHeight() const;
    /// Otherwise the head lies on the ground, and isn't to be moved.
    bool IsAlive() const;

    Engine::Ref<ICharacterMotor> m_Motor;
    Engine::SequenceHandle m_HeightCoroutine;
    Engine::Vec3 m_InitialPosition{0};
    float m_CurrentOffsetOnY = 0;
    float m_LastWorldSpaceYPos = 0;
    int m_LastUpdate = 0;  // the frame
    bool m_IsChangingHeight = false;
};

}  // namespace Trekmont::CameraSystem
