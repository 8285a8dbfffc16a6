#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}
namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick {

class InstallmentScreenDesign;

/// An instalment that is still to pay.
class InstallmentLine : public Engine::Component {
public:
    Engine::Ref<Trekmont::UISystem::CardRow> row;
    Engine::Ref<Engine::CanvasGroup> look;

    /// The next one to pay has number 0.
    void SetupLine(InstallmentScreenDesign& installmentScreen, int installmentNumber);

    void OnWake() override;

private:
    void CreditApproveClick();
    /// It is paid: the others move up, and after the last one he reads that nothing is left.
    void HideItems();

    Engine::Ref<InstallmentScreenDesign> installmentScreen;
};

}  // namespace Hollwick
