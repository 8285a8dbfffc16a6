#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "legacy/Game/Hotel/MotelData.h"
#include "legacy/Game/Hotel/MotelTab.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class LongList;
}
namespace Hollwick {
class FaceCard;
}

namespace Hollwick::Motel {

/// The people that can be hired for the motel, and dismissed.
class WorkersUI : public MotelTab {
public:
    inline static Engine::StaticEvent<WorkerType> OnWorkerHire, OnWorkerDismiss;

    struct WorkersUI_Template {
        WorkerType type;
        int buyPrice;  // paid once
        std::string name, duty;
        Velmora::Data::Picture portrait;
    };
    std::vector<WorkersUI_Template> workers;
    Engine::Ref<Engine::LongList> list;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    void Fill(FaceCard& card, const WorkersUI_Template& worker) const;
    static void WorkerHireButtonClick(const WorkersUI_Template& worker);
    /// The price paid for him is lost.
    static void AskToDismiss(const WorkersUI_Template& worker);
    static void WorkerDismissButtonClick(WorkerType type);
    static bool TryToHireWorker(const WorkersUI_Template& worker);
};

}  // namespace Hollwick::Motel
