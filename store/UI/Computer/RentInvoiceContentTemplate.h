#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Velmora::Game::RentInvoices {
class PaymentsData;
}

namespace Velmora::Game::Computer::UI {

/// A bill, and the button that pays it.
class RentInvoiceContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> numberText, priceText, lastDayText;
    Engine::Ref<Engine::Button> payButton;

    void Show(int number, const RentInvoices::PaymentsData& bill);
};

}  // namespace Velmora::Game::Computer::UI
