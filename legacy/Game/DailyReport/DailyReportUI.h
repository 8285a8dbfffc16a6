#pragma once

#include <array>
#include <memory>

#include "engine/core/Colour.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// Reports every morning what yesterday earned and cost, as soon as nothing else fills the view.
class DailyReportUI : public TownPage {
public:
    // Each in its own row. The middle four rows are hidden if they are zero.
    Engine::Ref<Engine::Label> incomeValueText, expensiveValueText;  // money received, and money spent
    Engine::Ref<Engine::Label> taxValueText, creditValueText;
    Engine::Ref<Engine::Label> itemPircesValueText, wageValueText;  // what furniture and staff cost
    Engine::Ref<Engine::Label> totalCalculate;
    Engine::Colour winColor, loseColor;

    void OnEnable() override;
    void OnFrame() override;

protected:
    void OnClosed() override { messages.reset(); }

private:
    /// The labels for the first purposes of the profile's book.
    std::array<Engine::Label*, 6> Values() const;
    void BeginDay();
    void Write(Engine::Label& label, int sum) const;

    bool isWaiting = false;
    std::shared_ptr<const void> messages;  // held back until the report is closed
};

}  // namespace Hollwick
