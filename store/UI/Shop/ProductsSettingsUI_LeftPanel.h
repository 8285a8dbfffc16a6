#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "store/UI/Shop/PriceEvents.h"

namespace Engine {
class Button;
class Image;
class InputField;
class Label;
}  // namespace Engine

namespace Velmora::Game::PC {

/// The chosen product's price: what it costs, what it is worth, and what the player asks for it.
class ProductsSettingsUI_LeftPanel : public Engine::Component, public PriceEvents {
public:
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Label> modelNameText, productCostValueText, suggestedMarketPriceText;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Button> enterPriceButton;
    Engine::Ref<Engine::SceneObject> priceUpdatedText;  // pops up for a moment
    Trekmont::SoundPlayer priceChangedSound;

    void ActiveSelect(const Data::Products::ProductData& productData);
    void OnChangedEnterPrice();

    void OnWake() override;

private:
    void OnInputFieldValueChanged(const std::string& typed);
    void PopUp();
    void HidePopUp();

    std::string productId;
};

}  // namespace Velmora::Game::PC
