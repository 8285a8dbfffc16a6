#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"

namespace Trekmont {
struct DamageInfo;
}

namespace Velmora {

/// Stands there to be hit, and sways. The blow that takes its last health knocks it over; after a while it stands up
/// again, as good as new.
class PracticeDummy : public Engine::Component {
public:
    float m_Rest = 4;  // seconds on the ground

    void TakeBlow(const Trekmont::DamageInfo& blow);
    void Topple();
    void StandUp();

    void OnWake() override;
    void OnStart() override;

private:
    void Sway(Engine::Vec3 blow);
    void FallAwayFrom(Engine::Vec3 blow);
    Engine::Sequence Recover();

    Engine::Vec3 m_Place{0};
    Engine::Quat m_Upright = Engine::NoRotation;
};

}  // namespace Velmora
