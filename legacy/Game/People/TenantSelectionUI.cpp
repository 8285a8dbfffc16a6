/*
 * Shows a list of cases and hands the house number of the chosen one to a callback. Open stores
 * the cases before it sets the count, because the list's fill function looks them up by index.
 */
#include "legacy/Game/People/TenantSelectionUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/People/TenantCard.h"

namespace Hollwick {

using Trekmont::Focus;

void TenantSelectionUI::OnWake() {
    Instance = this;
    close->OnClick.Add(this, &TenantSelectionUI::Close);
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, cases.at(static_cast<std::size_t>(entry))); };
    canvas->SetActive(false);
}

void TenantSelectionUI::Open(std::vector<CaseData> newCases, std::function<void(int)> newOnChosen) {
    cases = std::move(newCases);
    onChosen = std::move(newOnChosen);
    focus = Focus::Take(Focus::Mode::Pause, {.hud = true, .crosshair = true}, [this] { Close(); });
    canvas->SetActive(true);
    list->SetCount(cases.size());
}

void TenantSelectionUI::Fill(Engine::SceneObject& row, const CaseData& data) {
    const auto& card = *row.Get<TenantCard>();
    card.Show(data);
    // The number is copied, since `data` refers to an element of `cases`, which the next Open
    // replaces.
    card.button->OnClick.Set(this, [this, houseNo = data.houseNo] {
        // Closes first, so that the focus has been given back when the callback runs.
        Close();
        onChosen(houseNo);
    });
}

void TenantSelectionUI::Close() {
    canvas->SetActive(false);
    focus = {};
}

}  // namespace Hollwick
