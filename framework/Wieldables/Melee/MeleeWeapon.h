#pragma once

#include <vector>

#include "framework/Utilities/ItemSelection.h"
#include "framework/Wieldables/Blockers.h"
#include "framework/Wieldables/IStaminaDepleter.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

class MeleeSwingBehaviour;

/// An axe, a club, a knife: strikes in whichever of its ways suits the moment.
class MeleeWeapon : public Wieldable, public IUseHandler, public IStaminaDepleter {
public:
    struct SwingCombo {
        Trekmont::SelectionType SelectionType = Trekmont::SelectionType::RandomExcludeLast;
        std::vector<Engine::Ref<MeleeSwingBehaviour>> Swings;
        int LastSelected = -1;
    };
    bool m_SwingContinuosly = true;  // for as long as the button is held
    /// Chooses the first one whose leading swing is possible, else the first of all.
    std::vector<SwingCombo> m_Swings;

    void Use(UsePhase usePhase) override;
    void RegisterUseBlocker(const Engine::Object& blocker) override { m_UseBlockers.Register(blocker); }
    void UnregisterUseBlocker(const Engine::Object& blocker) override { m_UseBlockers.Unregister(blocker); }

protected:
    virtual bool CanUse(UsePhase usePhase) const;
    /// Neither worn out, nor still on its way up or in a swing.
    bool IsReady() const;

private:
    SwingCombo& NextCombo();

    float m_NextPossibleSwingTime = 0;
    Blockers m_UseBlockers;
};

}  // namespace Trekmont::WieldableSystem
