/*
 * Narrows the base class's timed check to one condition, running, and keeps the handler that is
 * told of the outcome.
 */
#pragma once

#include "framework/Wieldables/CharacterActionBlocker.h"

namespace Trekmont::WieldableSystem {

class IReloadHandler;

class CharacterReloadBlocker : public CharacterActionBlocker {
public:
    bool m_ReloadWhileRunning = false;

protected:
    void OnInitialized() override;
    bool IsActionValid() const override;
    void BlockAction() override;
    void UnblockAction() override;

private:
    Engine::Ref<IReloadHandler> m_ReloadHandler;
};

}  // namespace Trekmont::WieldableSystem
