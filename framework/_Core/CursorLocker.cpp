#include "framework/_Core/CursorLocker.h"

#include "engine/console/DeveloperConsole.h"
#include "engine/input/Input.h"

namespace Trekmont {

using Engine::DeveloperConsole;

void CursorLocker::OnEnable() {
    WhileEnabled(DeveloperConsole::OnDraw, this, &CursorLocker::DrawButton);
    WhileEnabled(DeveloperConsole::OnToggled, [this](bool) { m_EditorPause = false; });
}

void CursorLocker::DrawButton() {
    if (!m_ShowLockButton || m_EditorPause) return;
    m_EditorPause = DeveloperConsole::Button("Lock Cursor (Hit 'Esc' to unlock)");
    if (m_EditorPause) DeveloperConsole::LendMouse(true);
}

void CursorLocker::OnFrame() {
    if (!m_EditorPause || !m_CanUnlock || !Engine::Input::WentDown(Engine::KeyCode::Escape)) return;
    m_EditorPause = false;
    DeveloperConsole::LendMouse(false);
}

}  // namespace Trekmont
