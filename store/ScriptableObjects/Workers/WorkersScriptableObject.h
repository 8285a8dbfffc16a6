/*
 * Wraps the data of one worker as an entry for the list in BaseWorkersScriptableObject.
 */
#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Workers/WorkerData.h"

namespace Velmora::Data {

class WorkersScriptableObject : public BaseDataHelper {
public:
    WorkerData workerData;
};

}  // namespace Velmora::Data
