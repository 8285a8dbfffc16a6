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
    const auto follow = [this](auto& event, auto update) {
        event.Add(this, [this, update](const auto& value) {
            (*OfficeController::Instance.*update)(value);
            tableBuyButton->Owner().SetActive(true);
        });
    };
    follow(typing->field->OnChanged, &OfficeController::UpdateTabelaText);
    follow(colorPicker->OnChanged, &OfficeController::UpdateTabelaColor);
    follow(textSpaceSlider->OnChanged, &OfficeController::UpdateTabelaTextSpace);
    follow(textSizeSlider->OnChanged, &OfficeController::UpdateTabelaTextSize);
    tableBuyButton->OnClick.Add(this, &OfficeSignTextUI::Buy);
    const int price = GameSettings::Instance->officeDesignSettings.tabelaNameBuyPrice;
    tableBuyButton->SetText(Engine::Wording("General", "Buy") + " " + Engine::FormatNumber(price, "#,##0$"));
}

void OfficeSignTextUI::OnEnable() {
    const auto& design = PlayerDatabase::Instance()->officeDesignData;
    textSpaceSlider->SetQuietly(design.tabelaTextSpaceValue);
    textSizeSlider->SetQuietly(design.tabelatextFontSize);
    colorPicker->SetQuietly(design.tabelaColor);
    typing->SetAcceptInput(true);
}

void OfficeSignTextUI::OnDisable() {
    if (typing) typing->SetAcceptInput(false);
    if (tableBuyButton) tableBuyButton->Owner().SetActive(false);
    if (OfficeController::Instance) OfficeController::Instance->LoadSignText();
}

void OfficeSignTextUI::Buy() {
    auto& profile = *PlayerDatabase::Instance();
    if (!profile.TryBuy(GameSettings::Instance->officeDesignSettings.tabelaNameBuyPrice, true)) return;
    auto& design = profile.officeDesignData;
    design.tabelaNameData = typing->field->Text();
    design.tabelaTextSpaceValue = textSpaceSlider->Value();
    design.tabelatextFontSize = textSizeSlider->Value();
    design.tabelaColor = colorPicker->Value();
    tableBuyButton->Owner().SetActive(false);
    Velmora::GAZumo::SendEvent("OfficeTabelaBuy");
}

}  // namespace Hollwick
