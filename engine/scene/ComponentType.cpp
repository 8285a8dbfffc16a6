/*
 * Maps saved names to component descriptions in one shared table: registration fills it, look-ups
 * read it.
 */
#include "engine/scene/ComponentType.h"

#include <map>

#include "engine/core/Log.h"

namespace Engine {
namespace {

std::map<std::string, ComponentType*, std::less<>>& Names() {
    static auto* names = new std::map<std::string, ComponentType*, std::less<>>;
    return *names;
}

}  // namespace

void ComponentType::Add(ComponentType& type, std::string savedName) {
    // A name already taken stays with its first owner, and the second type's savedName is left as
    // it was.
    const auto [place, added] = Names().try_emplace(savedName, &type);
    if (!added && place->second != &type) {
        Log::Error("two component classes are saved as " + savedName);
        return;
    }
    type.savedName = std::move(savedName);
}

const ComponentType* ComponentType::Find(std::string_view savedName) {
    const auto found = Names().find(savedName);
    return found == Names().end() ? nullptr : found->second;
}

}  // namespace Engine
