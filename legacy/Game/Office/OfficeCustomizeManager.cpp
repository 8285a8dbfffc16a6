/*
 * Opens and closes the screen that takes the computer's place while the office is being designed,
 * and swaps between its two tabs. The function returned by HideForEditor is kept in comeBack,
 * where it does two jobs: it marks the screen as open, and it restores the computer on closing.
 * OpenUI and CloseUI return early if there is nothing to do.
 */
#include "legacy/Game/Office/OfficeCustomizeManager.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Office/OfficeDesignTab.h"
#include "store/UI/Computer/ComputerUI.h"

namespace Hollwick {

void OfficeCustomizeManager::OnWake() {
    Instance = this;
    leaveButton->OnClick.Add(this, &OfficeCustomizeManager::CloseUI);
    const auto change = [this](auto& from, auto& to) {
        // from and to refer to members of this object, so the handler may keep references to them
        // after OnWake has returned.
        to->button->OnClick.Add(this, [&from, &to] {
            from->CloseUI();
            to->OpenUI();
        });
    };
    change(officeInsideDesign, officeOutsiceDesign);
    change(officeOutsiceDesign, officeInsideDesign);
}

void OfficeCustomizeManager::OpenUI(Velmora::Game::Computer::UI::ComputerUI& computer) {
    if (IsOpen()) return;
    comeBack = computer.HideForEditor();
    focus = Trekmont::Focus::Take(Trekmont::Focus::Mode::Pause, {}, [this] { GoBack(); });
    customizeCanvas->SetActive(true);
    officeOutsiceDesign->OpenUI();
}

void OfficeCustomizeManager::CloseUI() {
    if (!IsOpen()) return;
    officeInsideDesign->CloseUI();
    officeOutsiceDesign->CloseUI();
    customizeCanvas->SetActive(false);
    focus = {};
    // Empties comeBack before calling it, so IsOpen is already false while the computer returns.
    std::exchange(comeBack, nullptr)();
}

void OfficeCustomizeManager::GoBack() {
    if (!officeInsideDesign->GoBack() && !officeOutsiceDesign->GoBack()) CloseUI();
}

}  // namespace Hollwick
