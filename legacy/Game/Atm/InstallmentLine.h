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

/// An instalment still to be paid.
class InstallmentLine : public Engine::Component {
public:
    Engine::Ref<Trekmont::UISystem::CardRow> row;
    Engine::Ref<Engine::CanvasGroup> look;

    /// The next one to be paid has number 0.
    void SetupLine(InstallmentScreenDesign& installmentScreen, int installmentNumber);

    void OnWake() override;

private:
    void CreditApproveClick();
    /// Removes a paid line: the others move up, and after the last one a text says that nothing is left.
    void HideItems();

    Engine::Ref<InstallmentScreenDesign> installmentScreen;
};

}  // namespace Hollwick
