#pragma once

#include <memory>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Trekmont {
class ISound;
}

namespace Trekmont::WieldableSystem {

class IWieldable;

/// For items that burn or run down while they are held, such as a torch.
class WieldableDurabilityDepleter : public Engine::Component {
public:
    float m_DurabilityPerSecond = 1;
    Engine::Event<> m_OnDurabilityDepleted;
    Engine::Event<> m_OnDurabilityRestored;
    std::shared_ptr<ISound> m_DurabilityDepletedSound;

    void OnWake() override;
    void OnFrame() override;

private:
    void Deplete();

    Engine::Ref<IWieldable> m_Wieldable;
    float m_DurabilityToDeplete = 0;  // not taken yet
    float m_LastDurability = 0;
    bool m_DepleteDurability = false;
    bool m_DurabilityDepleted = false;
};

}  // namespace Trekmont::WieldableSystem
