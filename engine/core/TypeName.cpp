/*
 * Turns the compiler's names for types into readable ones, through the C++ ABI's demangler.
 */
#include "engine/core/TypeName.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace Engine {

std::string TypeName(const std::type_info& type) {
    int status = 0;
    // The demangler allocates with malloc, hence free.
    std::unique_ptr<char, decltype(&std::free)> text(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status),
                                                     &std::free);
    return status == 0 ? text.get() : type.name();
}

std::string ShortTypeName(const std::type_info& type) {
    auto name = TypeName(type);
    const auto template_ = name.find('<');
    // Looks only before the template arguments: A::List<B::C> gives List<B::C>.
    const auto colon = name.rfind("::", template_);
    return colon == std::string::npos ? name : name.substr(colon + 2);
}

}  // namespace Engine
