/*
 * Keeps the texts it has logged in a Static set, which Statics::ResetAll empties.
 */
#include "engine/core/WarnOnce.h"

#include <set>

#include "engine/core/Log.h"
#include "engine/core/Static.h"

namespace Engine {

void WarnOnce(const std::string& text) {
    static Static<std::set<std::string>> said;
    if (said->insert(text).second) Log::Warning(text);
}

}  // namespace Engine
