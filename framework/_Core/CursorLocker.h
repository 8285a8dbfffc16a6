#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

/// For developers: a button in their console that gives the mouse back to the game while the console stays open.
class CursorLocker : public CharacterBehaviour {
public:
    bool m_ShowLockButton = true;
    bool m_CanUnlock = true;  // by Escape; else only with the console

    void OnEnable() override;
    void OnFrame() override;

private:
    void DrawButton();

    bool m_EditorPause = false;  // the button was pressed
};

}  // namespace Trekmont
