/*
 * Adds nothing to BaseDataHelper but a type of its own.
 */
#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"

namespace Velmora {

class ProductsCreator : public BaseDataHelper {};

}  // namespace Velmora
