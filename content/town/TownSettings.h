#pragma once

#include <memory>

namespace Hollwick {
class GameSettings;
}

namespace Velmora {

std::shared_ptr<Hollwick::GameSettings> MakeTownSettings();

}  // namespace Velmora
