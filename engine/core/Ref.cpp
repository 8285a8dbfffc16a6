/*
 * Builds the message of MissingReference with the type's name in readable form.
 */
#include "engine/core/Ref.h"

#include <string>

#include "engine/core/TypeName.h"

namespace Engine {

MissingReference::MissingReference(const std::type_info& type)
    : std::runtime_error("followed a missing reference to " + TypeName(type)) {}

}  // namespace Engine
