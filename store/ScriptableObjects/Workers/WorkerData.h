#pragma once

#include <string>

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Template;
}

namespace Velmora::Data {

/// Somebody who can be hired.
struct WorkerData {
    std::string name;
    std::string specialId;
    int unlockLevel = 0;
    int dailySalary = 0;
    Picture portrait;  // in the plain uniform
    Engine::Ref<const Engine::Template> workerPrefab;
    Engine::Ref<const Engine::Template> figure;  // a motionless figure in uniform, for portraits
};

}  // namespace Velmora::Data
