#pragma once

#include "engine/core/Object.h"

namespace Velmora {

/// An entry or a list of the catalogue. References to it become none when its store is left.
class BaseDataHelper : public Engine::Object {
public:
    BaseDataHelper() = default;
    /// A copy counts as a different object.
    BaseDataHelper(const BaseDataHelper&) : Engine::Object() {}
};

}  // namespace Velmora
