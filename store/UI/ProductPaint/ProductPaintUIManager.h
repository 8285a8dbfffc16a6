#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Velmora::Game::ProductPaint::UI {

/// The studio's screen: the tools, the options of the chosen one, and the price.
class ProductPaintUIManager : public Engine::Component {
public:
    struct Tool {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::SceneObject> options;
        PaintingHand::Tool hand = PaintingHand::Tool::None;  // None: its page chooses the garment or bag
    };
    std::vector<Tool> tools;
    Engine::Ref<Engine::Button> clothTypeSelectUI_OpenButton;    // the tool for choosing garments
    Engine::Ref<Engine::Button> shoppingBagSelectUI_OpenButton;  // the tool for choosing bags
    Engine::Ref<Engine::SceneObject> rail;                       // holds the tools
    Engine::Ref<Engine::SceneObject> panel;                      // holds the options, and slides away with them
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Engine::Label> title;
    Engine::Ref<Engine::Button> buyButton, leaveButton, undoButton, undoAllButton;
    Engine::Ref<Engine::SceneObject> exportImportUIParent;  // hidden for uniforms

    // Slide in the panel with the garments or bags, or slide it away.
    void OpenClothTypeSelectUI();
    void CloseClothTypeSelectUI();
    void OpenShoppingBagTypeSelectUI();
    void CloseShoppingBagTypeSelectUI();

    void UpdateBuyPrice(int price);
    /// Pays, saves the design and leaves. With too little money, it only tells the player.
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
    void FindRoom() const;
    Engine::Ref<const Engine::Button> chosen;
    bool isOpen = true;
    int customizeBuyPrice = 1000;
};

}  // namespace Velmora::Game::ProductPaint::UI
