/*
 * Holds one material for men and one for women, both null until assigned.
 */
#pragma once

#include <memory>

#include "store/ScriptableObjects/BaseDataHelper.h"

namespace Engine {
class Material;
}

namespace Velmora {

class GenderPropertyScriptableObjects : public BaseDataHelper {
public:
    std::shared_ptr<Engine::Material> manMat, womanMat;
};

}  // namespace Velmora
