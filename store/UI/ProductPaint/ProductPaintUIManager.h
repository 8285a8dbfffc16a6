#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Velmora::Game::ProductPaint::UI {

/// The screen of the studio: the tools, the chosen one's options, and what it costs.
class ProductPaintUIManager : public Engine::Component {
public:
    struct Tool {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::SceneObject> options;
        PaintingHand::Tool hand = PaintingHand::Tool::None;  // then what is painted on is chosen
    };
    std::vector<Tool> tools;
    Engine::Ref<Engine::Button> clothTypeSelectUI_OpenButton;    // among them, for garments
    Engine::Ref<Engine::Button> shoppingBagSelectUI_OpenButton;  // and for bags
    Engine::Ref<Engine::SceneObject> rail;                       // of the tools
    Engine::Ref<Engine::SceneObject> panel;                      // holds the options, and slides away with them
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Engine::Label> title;
    Engine::Ref<Engine::Button> buyButton, leaveButton, undoButton, undoAllButton;
    Engine::Ref<Engine::SceneObject> exportImportUIParent;  // uniforms have none

    // The panel slides in with what can be painted on, and out of the way.
    void OpenClothTypeSelectUI();
    void CloseClothTypeSelectUI();
    void OpenShoppingBagTypeSelectUI();
    void CloseShoppingBagTypeSelectUI();

    void UpdateBuyPrice(int price);
    /// Pays, saves the design and leaves. Who has too little money stays.
    void BuyCustomizeButtonClick();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void Open(const Engine::Button& tool);
    void Close(const Engine::Button& tool);
    bool IsOpen(const Engine::Button& tool) const;
    void Slide(bool in);
    float PlaceOfPanel(bool in) const;
    float FreeMiddle() const;
    Engine::Ref<const Engine::Button> chosen;
    bool isOpen = true;
    int customizeBuyPrice = 1000;
};

}  // namespace Velmora::Game::ProductPaint::UI
