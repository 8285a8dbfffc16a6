/*
 * Adds a button to the developer console's drawing while enabled, and lets Escape take the mouse
 * back from the game, each behind its own switch.
 */
#include "framework/_Core/CursorLocker.h"

#include "engine/console/DeveloperConsole.h"
#include "engine/input/Input.h"

namespace Trekmont {

using Engine::DeveloperConsole;
using Engine::Input;

void CursorLocker::OnEnable() { WhileEnabled(DeveloperConsole::OnDraw, this, &CursorLocker::DrawButton); }

void CursorLocker::DrawButton() {
    // A captured mouse already belongs to the game, so no button is needed.
    if (!m_ShowLockButton || Input::IsMouseCaptured()) return;
    if (DeveloperConsole::Button("Lock Cursor (Hit 'Esc' to unlock)")) DeveloperConsole::GiveMouseToGame(true);
}

void CursorLocker::OnFrame() {
    if (m_CanUnlock && Input::WentDown(Engine::KeyCode::Escape)) DeveloperConsole::GiveMouseToGame(false);
}

}  // namespace Trekmont
