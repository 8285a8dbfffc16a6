#pragma once

namespace Velmora {

/// What developers can type to get somewhere quickly.
struct GameCommands {
    static void Register();
};

}  // namespace Velmora
