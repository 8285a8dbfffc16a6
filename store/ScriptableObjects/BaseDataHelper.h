#pragma once

#include "engine/core/Object.h"

namespace Velmora {

/// An entry or a list of the catalogue. References to it read as none once its store is left.
class BaseDataHelper : public Engine::Object {
public:
    BaseDataHelper() = default;
    /// A copy has an identity of its own.
    BaseDataHelper(const BaseDataHelper&) : Engine::Object() {}
};

}  // namespace Velmora
