#pragma once

#include <vector>

#include "framework/Movement/MotionStateType.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Points where the holder looks, the less exactly the livelier he moves.
class CharacterRayGenerator : public CharacterBehaviour, public IRayGenerator {
public:
    struct SpreadModifier {
        MotionStateType StateType = MotionStateType::Idle;
        float SpreadMod = 1;  // degrees
    };
    std::vector<SpreadModifier> m_SpreadModifiers;  // one degree for what isn't listed

    Engine::Ray GenerateRay(float raySpreadMod, Engine::Vec3 localOffset) override;
    float GetRaySpread() const override;
};

}  // namespace Trekmont::WieldableSystem
