/*
 * Moves a tab between its overview and its parts. OpenUI, GoBack and the buttons of the parts all
 * go through Open, which first clears the cameras and button marks and then sets those of the new
 * view.
 */
#include "legacy/Game/Office/OfficeDesignTab.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {

void OfficeDesignTab::OnWake() {
    // The handlers keep pointers into parts, so the list must not grow or be reordered after this.
    for (const auto& part : parts) part.tapButton->OnClick.Add(this, [this, &part] { Open(&part); });
}

void OfficeDesignTab::OpenUI() {
    Owner().SetActive(true);
    button->SetSelected(true);
    Open(nullptr);
}

void OfficeDesignTab::CloseUI() {
    ClosePages(nullptr);
    CloseCameras();
    ResetTapButtons();
    button->SetSelected(false);
    Owner().SetActive(false);
}

bool OfficeDesignTab::GoBack() {
    // Has to be read before Open, which closes the pages.
    const bool isPartOpen = std::ranges::any_of(parts, [](const Part& part) { return part.page->ActiveSelf(); });
    Open(nullptr);
    return isPartOpen;
}

void OfficeDesignTab::Open(const Part* part) {
    // Close the old page first: it takes off designs that weren't bought.
    ClosePages(part);
    CloseCameras();
    ResetTapButtons();
    (part ? part->camera : startCam)->SetActive(true);
    if (!part) return;
    part->page->SetActive(true);
    part->tapButton->SetSelected(true);
}

void OfficeDesignTab::ClosePages(const Part* except) {
    for (const auto& part : parts) {
        // Compares addresses, so the open page isn't switched off when its own button is pressed
        // again.
        if (&part != except) part.page->SetActive(false);
    }
}

void OfficeDesignTab::CloseCameras() {
    for (const auto& part : parts) part.camera->SetActive(false);
    startCam->SetActive(false);
}

void OfficeDesignTab::ResetTapButtons() {
    for (const auto& part : parts) part.tapButton->SetSelected(false);
}

}  // namespace Hollwick
