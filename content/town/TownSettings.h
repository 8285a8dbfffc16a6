#pragma once

#include <array>
#include <memory>

namespace Hollwick {
class GameSettings;
}

namespace Velmora {

std::shared_ptr<Hollwick::GameSettings> MakeTownSettings();

/// The looks of the people whom the player can be, in the order in which he chooses.
inline constexpr std::array PlayerLooks{21, 5, 10, 16};
/// The looks of the people who may live with him.
inline constexpr std::array PartnerLooks{3, 12, 24};

}  // namespace Velmora
