#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Velmora {

/// Lies over every scene: a button, and the exchange of gems for money that it opens.
class VlrMobilUI : public Engine::Component {
public:
    inline static Engine::Ref<VlrMobilUI> instance;
    static VlrMobilUI* Instance() { return instance.Get(); }
    inline static Engine::StaticEvent<> OnExchangeOpened;

    Engine::Ref<Engine::SceneObject> uiParent;  // of the buttons that are always there
    Engine::Ref<Engine::Button> popUpSellGem;
    Engine::Ref<Engine::SceneObject> popUpSellGemUi;
    Engine::Ref<Engine::Button> backButton;

    /// The button is hidden while the player designs, so that nothing covers his work.
    void ActivePopupButton();
    void DeActivePopupButton();
    void GemSell();
    void CloseUI();

    void InApMoneyOne() { Exchange(10, 10'000); }
    void InApMoneyTwo() { Exchange(30, 30'000); }
    void InApMoneyTheree() { Exchange(90, 90'000); }

    void OnWake() override;

private:
    void Exchange(int gems, int money);
};

}  // namespace Velmora
