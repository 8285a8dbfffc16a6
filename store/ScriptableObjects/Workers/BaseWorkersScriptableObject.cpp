#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data {

WorkersScriptableObject* BaseWorkersScriptableObject::GetWorkerScriptableObjectBySpecialId(
    const std::string& specialId) const {
    return FindOrFirst(allWorkerDataList, specialId, [](const auto& entry) -> auto& { return entry.workerData.specialId; });
}

}  // namespace Velmora::Data
