#pragma once

#include <vector>

#include "framework/Movement/MotionStateType.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class IMotionController;
}

namespace Trekmont::WieldableSystem {

/// Points straight ahead, less accurately the faster its character moves.
class CharacterRayGenerator : public CharacterBehaviour, public IRayGenerator {
public:
    struct SpreadModifier {
        MotionStateType StateType = MotionStateType::Idle;
        float SpreadMod = 1;  // degrees
    };
    Engine::Ref<Engine::SceneObject> m_Anchor;  // none: the character's eyes
    std::vector<SpreadModifier> m_SpreadModifiers;

    Engine::Ray GenerateRay(float raySpreadMod, Engine::Vec3 localOffset) override;
    float GetRaySpread() const override;

protected:
    void OnInitialized() override;

private:
    Engine::Ref<IMotionController> m_Motion;
};

}  // namespace Trekmont::WieldableSystem
