#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}
namespace Velmora::Data::Products {
struct ProductData;
}
namespace Velmora::Game {
class CashierController;
}

namespace Velmora::UI {

class CashRegisterScreenContentTemplate;

/// The display of the register above it: the bill for the cashier, and the total on both faces.
class CashRegisterScreenUI : public Engine::Component {
public:
    Engine::Ref<Engine::Label> totalPriceText;
    std::vector<Engine::Ref<CashRegisterScreenContentTemplate>> cashierUiTemplates;
    Engine::Ref<Engine::Label> digitalScreenFrontText;
    Engine::Ref<Engine::Label> digitalScreenBackText;

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override { ResetUI(); }

private:
    void ResetUI();
    void ItemScanned(const Data::Products::ProductData& product, double price);
    void ScrollUp();
    void ShowTotal();

    Engine::Ref<Game::CashierController> cashierBase;
    double scrolledAway = 0;  // dollars on lines that have scrolled away
};

}  // namespace Velmora::UI
