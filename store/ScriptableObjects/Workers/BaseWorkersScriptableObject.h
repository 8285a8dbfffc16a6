#pragma once

#include <memory>
#include <vector>

#include "store/ScriptableObjects/Workers/WorkersScriptableObject.h"

namespace Velmora::Data {

/// The applicants for one kind of work: at the register, at the shelves, or in the storage room.
class BaseWorkersScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<WorkersScriptableObject>> allWorkerDataList;

    /// The first one when nobody else has that id; none from an empty list.
    WorkersScriptableObject* GetWorkerScriptableObjectBySpecialId(const std::string& specialId) const;
};

}  // namespace Velmora::Data
