/*
 * Lists by name what is saved of a worker: who he is, his fatigue, job, pay and rest order.
 */
#include "store/Game/Office/Workers/WorkerSaveData.h"

namespace Velmora::Game::Managers {

void WorkerSaveData::Visit(Engine::Fields& fields) {
    fields("workerDataScriptableObjectSpecialId", workerDataScriptableObjectSpecialId);
    fields("fatigue", fatigue)("workerType", workerType)("isTodayPaid", isTodayPaid);
    fields("isSentToRest", isSentToRest);
}

}  // namespace Velmora::Game::Managers
