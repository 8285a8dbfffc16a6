/*
 * Lets the player redesign the shop's sign on the wall itself. The sliders, the colour picker and
 * the text input change the live letters at once, while the member fields hold the design last
 * bought or loaded. ResetTabelaSettings copies the fields onto the letters and controls, and
 * BuyButtonClicked copies the other way after payment. Closing the editor resets, which shows the
 * new design after a purchase and otherwise the old one. Other signs hear of a design through
 * TellSigns, after a purchase or a load.
 */
#include "store/Game/Office/OfficeSignCustomizeController.h"

#include <algorithm>
#include <utility>

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Game/Office/OfficeSignLoader.h"
#include "store/Game/Office/TextInputTutorial.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Computer/StoreManagerUI.h"

namespace Velmora::Game {

using Engine::Colour;
using Engine::Material;
using Trekmont::Focus;

Engine::SolidText& OfficeSignCustomizeController::SignText() const { return *textInputTutorial->TextElement; }

// Returns a reference into the sign's own material, so assigning to it recolours the letters
// directly: true picks the sides, false the faces.
Colour& OfficeSignCustomizeController::LiveColour(bool side) const {
    auto& material = SignText().Owner().Get<Engine::MeshRenderer>()->OwnMaterial();
    return material.slots[side ? Material::Second : Material::Main];
}

void OfficeSignCustomizeController::OnWake() {
    // Takes the scene's own sign as the first design. This has to come before OnStart, whose reset
    // writes these fields back onto the sign.
    SpaceValue = SignText().Spacing();
    FontSizeValue = SignText().FontSize();
    TabelaName = SignText().Text();
    TabelaTextColorFace = LiveColour(false);
    TabelaTextColorSide = LiveColour(true);
    nearest = vCam->LocalPosition().z;

    faceColorToggle->OnClick.Add(this, &OfficeSignCustomizeController::FaceColorToggleClicked);
    sideColorToggle->OnClick.Add(this, &OfficeSignCustomizeController::SideColorToggleClicked);
    for (const auto& slider : {spaceSlider, fontSizeSlider})
        slider->OnChanged.Add(this, &OfficeSignCustomizeController::OnSliderValuesChanged);
    colorPicker->OnChanged.Add(this, &OfficeSignCustomizeController::OnColorChanged);
    buyButton->OnClick.Add(this, &OfficeSignCustomizeController::BuyButtonClicked);
    leaveButton->OnClick.Add(this, &OfficeSignCustomizeController::CloseCustomize);
}

void OfficeSignCustomizeController::ActiveCustomize(Computer::UI::StoreManagerUI& window) {
    isActive = true;
    focus = Focus::Take(Focus::Mode::Pause, {}, [this] { CloseCustomize(); });
    storeManagerUI = window;
    vCam->SetActive(true);
    customizePanelCanvasGroup->Fade(true, 0.5f);
    ResetTabelaSettings();
    textInputTutorial->SetAcceptInput(true);
}

/// Steps back from a long name, to show all of it.
void OfficeSignCustomizeController::OnLateFrame() {
    constexpr float Away = 0.8f, Speed = 6;  // metres away for each metre of the name
    if (!isActive) return;
    const auto& sign = SignText();
    const float width = glm::distance(sign.CaretPlace(0), sign.CaretPlace(sign.Text().size()));
    auto place = vCam->LocalPosition();
    // Covers a share of the remaining way each frame. With nearest at 2 and a name 5 metres wide,
    // the goal is max(2, 4) = 4, and a frame of 1/60 s covers 6/60, a tenth of the gap. The cap of
    // 1 keeps a long frame from overshooting. Time is unscaled because the editor holds the focus
    // in Pause mode.
    place.z += (std::max(nearest, width * Away) - place.z) * std::min(1.0f, Engine::Time::UnscaledDelta() * Speed);
    vCam->SetLocalPosition(place);
}

void OfficeSignCustomizeController::CloseCustomize() {
    // Clearing the flag first makes a repeated call return here, even one that arrives while the
    // focus is being released.
    if (!std::exchange(isActive, false)) return;
    focus = {};
    textInputTutorial->SetAcceptInput(false);
    vCam->SetActive(false);
    customizePanelCanvasGroup->Fade(false, 0.2f);
    ResetTabelaSettings();
    if (storeManagerUI) storeManagerUI->ClosedTabelaCustomizeUI();
}

void OfficeSignCustomizeController::BuyButtonClicked() {
    // An empty text and one of spaces alone both give npos, and are turned down before any money
    // is taken.
    const bool isBlank = SignText().Text().find_first_not_of(' ') == std::string::npos;
    if (isBlank)
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "NameFirst"},
                                                                                  true);
    if (!PlayerDatabase::Instance()->TryBuy(buyPrice, true)) return;
    // The fields must take the new values before CloseCustomize(), whose reset would otherwise put
    // the old design back on the wall.
    SpaceValue = spaceSlider->Value();
    FontSizeValue = fontSizeSlider->Value();
    TabelaName = SignText().Text();
    TabelaTextColorFace = LiveColour(false);
    TabelaTextColorSide = LiveColour(true);
    TellSigns();
    CloseCustomize();
}

// --- the letters on the wall ------------------------------------------------------------------------------------

void OfficeSignCustomizeController::ResetTabelaSettings() {
    textInputTutorial->SetText(TabelaName);
    LiveColour(false) = TabelaTextColorFace;
    LiveColour(true) = TabelaTextColorSide;
    // Set quietly, so no handler runs while only one slider has its new value; the call below
    // applies both together.
    spaceSlider->SetQuietly(SpaceValue);
    fontSizeSlider->SetQuietly(FontSizeValue);
    OnSliderValuesChanged();
    FaceColorToggleClicked();
}

/// Large letters hang lower, and stay on the board.
Engine::Vec3 OfficeSignCustomizeController::GetTextPosition() const {
    constexpr float Lower = -0.12f;
    const auto place = SignText().Owner().LocalPosition();
    // Only the height changes: font size 2 puts the letters at 2 * -0.12 = -0.24 in local y.
    return {place.x, fontSizeSlider->Value() * Lower, place.z};
}

void OfficeSignCustomizeController::OnSliderValuesChanged() {
    SignText().SetSpacing(spaceSlider->Value());
    SignText().SetFontSize(fontSizeSlider->Value());
    SignText().Owner().SetLocalPosition(GetTextPosition());
}

void OfficeSignCustomizeController::OnColorChanged(const Colour& colour) { LiveColour(selectedSideColor) = colour; }

void OfficeSignCustomizeController::SelectColour(bool side) {
    selectedSideColor = side;
    faceColorToggle->SetSelected(!side);
    sideColorToggle->SetSelected(side);
    colorPicker->SetQuietly(LiveColour(side));
}

void OfficeSignCustomizeController::TellSigns() const {
    OfficeSignLoader::LoadOfficeSignSettingsEvent(TabelaName, SpaceValue, FontSizeValue, TabelaTextColorFace,
                                                  TabelaTextColorSide);
}

// --- saving -----------------------------------------------------------------------------------------------------

Engine::ValueList OfficeSignCustomizeController::SaveMembers() {
    const auto saved = [](const Colour& c) { return Engine::Vec4(c.r, c.g, c.b, c.a); };
    return {SpaceValue, FontSizeValue, TabelaName, saved(TabelaTextColorFace), saved(TabelaTextColorSide)};
}

// Reads by position, so the order must stay that of SaveMembers.
void OfficeSignCustomizeController::LoadMembers(const Engine::ValueList& members) {
    SpaceValue = members.at(0).As<float>();
    FontSizeValue = members.at(1).As<float>();
    TabelaName = members.at(2).As<std::string>();
    const auto colour = [](const Engine::Vec4& v) { return Colour{v.x, v.y, v.z, v.w}; };
    TabelaTextColorFace = colour(members.at(3).As<Engine::Vec4>());
    TabelaTextColorSide = colour(members.at(4).As<Engine::Vec4>());
    // The letters are restored before the other signs are told, since OfficeSignLoader copies its
    // height from them.
    ResetTabelaSettings();
    TellSigns();
}

}  // namespace Velmora::Game
