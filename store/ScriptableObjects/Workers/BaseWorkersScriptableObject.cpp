/*
 * Finds an applicant by special id, with the search and the fallback left to FindOrFirst.
 */
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data {

WorkersScriptableObject* BaseWorkersScriptableObject::GetWorkerScriptableObjectBySpecialId(
    const std::string& specialId) const {
    // Returns a reference, so no id is copied during the search.
    const auto idOf = [](const auto& entry) -> auto& { return entry.workerData.specialId; };
    return FindOrFirst(allWorkerDataList, specialId, idOf);
}

}  // namespace Velmora::Data
