/*
 * Declares a character ability that holds a single current action and shows its progress to
 * others; the pause handler is fetched at binding, so no action may be started earlier.
 */
#pragma once

#include "framework/_Core/CharacterBehaviour.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont {

class IPauseHandler;

/// Runs one timed action at a time; the player stands still meanwhile.
class CustomActionManager : public CharacterBehaviour, public ICustomActionManager {
public:
    bool CustomActionActive() const override { return m_ActionActive; }
    float Progress() const override { return m_ActionActive ? m_CustomAction.GetProgress() : 0; }
    void StartAction(const CustomActionParams& action) override;
    void TryCancelAction() override;

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    void EndCurrentAction(bool cancel);

    Engine::Ref<IPauseHandler> m_PauseHandler;
    // Stays filled after the action ends, so check m_ActionActive before relying on it.
    CustomActionParams m_CustomAction;
    bool m_ActionActive = false;
};

}  // namespace Trekmont
