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

/// The chosen product's prices: the supplier's, the suggested one, and the player's own.
class ProductsSettingsUI_LeftPanel : public Engine::Component, public PriceEvents {
public:
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Label> modelNameText, productCostValueText, suggestedMarketPriceText;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Button> enterPriceButton;
    Engine::Ref<Engine::SceneObject> priceUpdatedText;  // shown for a moment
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
