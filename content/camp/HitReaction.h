#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
struct DamageInfo;
}

namespace Velmora {

/// Nobody comes to harm among friends: a person who is hit cries out, hops back, and returns a moment later.
class HitReaction : public Trekmont::CharacterBehaviour {
public:
    Trekmont::SoundPlayer m_Cry;
    float m_Step = 0.45f;  // metres; 0 for people who sit

protected:
    void OnInitialized() override;

private:
    void OnHit(const Trekmont::DamageInfo& damage);
    Engine::Sequence HopBack(Engine::Vec3 away);

    Engine::Vec3 m_Place{0};
    Engine::SequenceHandle m_Hop;
};

}  // namespace Velmora
