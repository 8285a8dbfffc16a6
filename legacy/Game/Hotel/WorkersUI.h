#pragma once

#include <vector>

#include "engine/core/Event.h"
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
    inline static Engine::StaticEvent<WorkerType> OnWorkerHire, OnWorkerDismiss;

    struct WorkersUI_Template {
        WorkerType type;
        int buyPrice;  // once
        Engine::Ref<Trekmont::UISystem::CardRow> row;
        Engine::Ref<Engine::Label> priceText;
    };
    std::vector<WorkersUI_Template> workers;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    static void WorkerHireButtonClick(const WorkersUI_Template& worker);
    static void WorkerDismissButtonClick(WorkerType type);
    static bool TryToHireWorker(const WorkersUI_Template& worker);
};

}  // namespace Hollwick::Motel
