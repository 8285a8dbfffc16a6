#pragma once

#include <vector>

#include "legacy/Game/Hotel/MotelData.h"
#include "legacy/Game/Hotel/MotelTab.h"

namespace Engine {
class Label;
}
namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick::Motel {

/// Who can be hired for the motel, and dismissed.
class WorkersUI : public MotelTab {
public:
    struct Worker {
        WorkerType type;
        int price;
        Engine::Ref<Trekmont::UISystem::CardRow> row;
        Engine::Ref<Engine::Label> priceText;
    };
    std::vector<Worker> workers;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    static void HireOrDismiss(const Worker& worker);
};

}  // namespace Hollwick::Motel
