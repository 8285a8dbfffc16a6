/*
 * Sends each edit of the sign's letters to the office through the static events of
 * OfficeController, and brings up the buy button. Until they are paid for, the new values live
 * only in the controls here, and the purchase reads all four at once. Leaving calls ResetTabela
 * whether or not something was bought.
 */
#include "legacy/Game/Office/OfficeSignTextUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Game/Office/TextInputTutorial.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void OfficeSignTextUI::OnWake() {
    // Serves four controls whose values differ in type. The events are static, so the reference to
    // update stays valid in the handler.
    const auto tell = [this](auto& changed, auto& update) {
        changed.Add(this, [this, &update](const auto& value) {
            update(value);
            tableBuyButton->Owner().SetActive(true);
        });
    };
    tell(typing->field->OnChanged, OfficeController::tabelaNameValueOnUpdate);
    tell(colorPicker->OnChanged, OfficeController::tabelaColorValueOnUpdate);
    tell(textSpaceSlider->OnChanged, OfficeController::tabelaTextSpaceValueOnUpdate);
    tell(textSizeSlider->OnChanged, OfficeController::tabelaTextSizeValueOnUpdate);
    tableBuyButton->OnClick.Add(this, &OfficeSignTextUI::ClickedTableBuyButton);
    const int price = GameSettings::Instance->officeDesignSettings.tabelaNameBuyPrice;
    tableBuyButton->SetText(Engine::Wording("General", "Buy") + " " + Engine::FormatDollars(price));
}

void OfficeSignTextUI::OnEnable() {
    const auto& design = PlayerDatabase::Instance()->officeDesignData;
    // The controls start from the saved values. If this counted as a change, the buy button would
    // appear before the player had touched anything.
    textSpaceSlider->SetQuietly(design.tabelaTextSpaceValue);
    textSizeSlider->SetQuietly(design.tabelatextFontSize);
    colorPicker->SetQuietly(design.tabelaColor);
    typing->SetAcceptInput(true);
}

void OfficeSignTextUI::OnDisable() {
    if (typing) typing->SetAcceptInput(false);
    if (tableBuyButton) tableBuyButton->Owner().SetActive(false);
    if (OfficeController::Instance) OfficeController::Instance->ResetTabela();
}

void OfficeSignTextUI::ClickedTableBuyButton() {
    const int tableBuyPrice = GameSettings::Instance->officeDesignSettings.tabelaNameBuyPrice;
    // Without payment the edit and the button stay as they are, so the player can try again.
    if (!PlayerDatabase::Instance()->TryBuy(tableBuyPrice, true)) return;
    // Spacing and size are both floats: swapped by mistake, they would still compile.
    OfficeController::tabelaBuyButtonOnClick(typing->field->Text(), textSpaceSlider->Value(), colorPicker->Value(),
                                             textSizeSlider->Value());
    // The next change to a control brings it back.
    tableBuyButton->Owner().SetActive(false);
    Velmora::GAZumo::SendEvent("OfficeTabelaBuy");
}

}  // namespace Hollwick
