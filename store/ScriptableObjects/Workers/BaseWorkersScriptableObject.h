#pragma once

#include <memory>
#include <vector>

#include "store/ScriptableObjects/Workers/WorkersScriptableObject.h"

namespace Velmora::Data {

/// The applicants for one kind of job: cashier, stocker, or storage worker.
class BaseWorkersScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<WorkersScriptableObject>> allWorkerDataList;

    /// The first one if nobody has that id; none if the list is empty.
    WorkersScriptableObject* GetWorkerScriptableObjectBySpecialId(const std::string& specialId) const;
};

}  // namespace Velmora::Data
