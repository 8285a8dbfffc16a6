#pragma once

namespace Velmora {

/// Console commands that let developers get somewhere quickly.
struct GameCommands {
    static void Register();
};

}  // namespace Velmora
