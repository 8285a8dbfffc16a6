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

/// The shop's name on its front: the purchased design, and the editor that changes the letters on the wall directly. If
/// the player leaves without buying, the old letters return.
class OfficeSignCustomizeController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    // The purchased design. At first it is that of the scene's own sign.
    float SpaceValue = 1;
    float FontSizeValue = 1;
    std::string TabelaName;  // the text on the sign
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
    float nearest = 0;  // smallest distance from the camera to the sign
    bool isActive = false;
    bool selectedSideColor = false;  // otherwise the colour of the faces
};

}  // namespace Velmora::Game
