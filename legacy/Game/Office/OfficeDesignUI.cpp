/*
 * Shows a design on the office as soon as its button is pressed, and offers it for sale if it is
 * locked. The profile changes only for designs that are owned or have just been bought. When the
 * page is disabled, the office is therefore set back to the profile's choice.
 */
#include "legacy/Game/Office/OfficeDesignUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/Game/Office/OfficeDesignKind.h"

namespace Hollwick {

void OfficeDesignUI::OnWake() {
    // Each handler keeps its own copy of i, which serves as the index into the catalogue.
    for (int i = 0; i < static_cast<int>(itemSelectButtons.size()); ++i)
        itemSelectButtons[static_cast<std::size_t>(i)]->OnClick.Add(this, [this, i] { Select(i); });
    buyButton->OnClick.Add(this, &OfficeDesignUI::ClickedItemBuyButton);
}

void OfficeDesignUI::OnEnable() { Select(kind->Chosen()); }

void OfficeDesignUI::OnDisable() {
    if (buyButton) buyButton->Owner().SetActive(false);
    if (OfficeController::Instance) kind->Show(*OfficeController::Instance, kind->Chosen());
}

void OfficeDesignUI::Select(int index) {
    selected = index;
    kind->Show(*OfficeController::Instance, index);
    // Does nothing for a locked design. With 1 kept and a locked 3 pressed, the background stays
    // on 1, while button 3 is selected and its price is offered.
    kind->Choose(index);
    UpdateBuyButton();
}

void OfficeDesignUI::ClickedItemBuyButton() {
    // The design is already on show, so only the marks and the button need updating.
    if (kind->TryBuy(selected)) UpdateBuyButton();
}

void OfficeDesignUI::ResetItemSelectButtonsBackImage() {
    for (const auto& back : itemSelectButtonsBack) back->SetActive(false);
    itemSelectButtonsBack.at(static_cast<std::size_t>(kind->Chosen()))->SetActive(true);
}

void OfficeDesignUI::UpdateBuyButton() {
    ResetItemSelectButtonsBackImage();
    for (int i = 0; i < static_cast<int>(itemSelectButtons.size()); ++i)
        itemSelectButtons[static_cast<std::size_t>(i)]->SetSelected(i == selected);
    buyButton->Owner().SetActive(!kind->IsUnlocked(selected));
    const int price = kind->Items()[static_cast<std::size_t>(selected)].price;
    buyButton->SetText(Engine::Wording("General", "Buy") + " " + Engine::FormatDollars(price));
}

}  // namespace Hollwick
