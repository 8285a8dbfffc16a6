/*
 * Names the two parts of a day whose change WorldManager watches.
 */
#pragma once

namespace Trekmont::WorldManagement {

enum class TimeOfDay : int { Day = 0, Night = 1 };

}  // namespace Trekmont::WorldManagement
