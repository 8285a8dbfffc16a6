#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "framework/Input/Focus.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Button;
class CanvasGroup;
class ColourPicker;
class SolidText;
class Slider;
}  // namespace Engine
namespace Velmora::Game::Computer::UI {
class StoreManagerUI;
}

namespace Velmora::Game {

class TextInputTutorial;

/// The shop's name on its front: how it was bought, and the editor that changes the letters on the wall themselves.
/// Whoever leaves without buying finds the old ones again.
class OfficeSignCustomizeController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    // As bought. At first they are what the scene's own sign shows.
    float SpaceValue = 1;
    float FontSizeValue = 1;
    std::string TabelaName;  // what the sign says
    Engine::Colour TabelaTextColorFace, TabelaTextColorSide;

    Engine::Ref<TextInputTutorial> textInputTutorial;  // writes on the sign
    Engine::Ref<Engine::SceneObject> vCam;             // looks at the sign
    int buyPrice = 0;
    Engine::Ref<Engine::CanvasGroup> customizePanelCanvasGroup;
    Engine::Ref<Engine::Button> buyButton, leaveButton, faceColorToggle, sideColorToggle;
    Engine::Ref<Engine::Slider> spaceSlider, fontSizeSlider;
    Engine::Ref<Engine::ColourPicker> colorPicker;

    void ActiveCustomize(Computer::UI::StoreManagerUI& window);
    void CloseCustomize();
    void BuyButtonClicked();
    bool IsActive() const { return isActive; }
    Engine::SolidText& SignText() const;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnStart() override { ResetTabelaSettings(); }
    void OnLateFrame() override;

private:
    void ResetTabelaSettings();
    Engine::Vec3 GetTextPosition() const;
    void OnSliderValuesChanged();
    void OnColorChanged(const Engine::Colour& colour);
    void FaceColorToggleClicked() { SelectColour(false); }
    void SideColorToggleClicked() { SelectColour(true); }
    void SelectColour(bool side);
    Engine::Colour& LiveColour(bool side) const;
    void TellSigns() const;

    Engine::Ref<Computer::UI::StoreManagerUI> storeManagerUI;  // opened the editor
    Trekmont::Focus::Hold focus;
    float nearest = 0;  // of the camera to the sign
    bool isActive = false;
    bool selectedSideColor = false;  // else that of the faces
};

}  // namespace Velmora::Game
