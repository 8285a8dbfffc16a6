#include "legacy/Game/Office/OfficeDesignTab.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {

void OfficeDesignTab::OnWake() {
    for (const auto& part : parts) part.tapButton->OnClick.Add(this, [this, &part] { Open(&part); });
}

void OfficeDesignTab::OpenUI() {
    Owner().SetActive(true);
    button->SetSelected(true);
    startCam->SetActive(true);
    Open(nullptr);
}

void OfficeDesignTab::CloseUI() {
    Open(nullptr);
    startCam->SetActive(false);
    button->SetSelected(false);
    Owner().SetActive(false);
}

bool OfficeDesignTab::GoBack() {
    const bool isPartOpen = std::ranges::any_of(parts, [](const Part& part) { return part.page->ActiveSelf(); });
    Open(nullptr);
    return isPartOpen;
}

void OfficeDesignTab::Open(const Part* part) {
    // The old page first: it takes off what wasn't bought.
    ClosePages(part);
    ResetTapButtons();
    if (!part) return;
    part->page->SetActive(true);
    part->camera->SetActive(true);
    part->tapButton->SetSelected(true);
}

void OfficeDesignTab::ClosePages(const Part* except) {
    for (const auto& part : parts) {
        if (&part == except) continue;
        part.page->SetActive(false);
        part.camera->SetActive(false);
    }
}

void OfficeDesignTab::ResetTapButtons() {
    for (const auto& part : parts) part.tapButton->SetSelected(false);
}

}  // namespace Hollwick
