/*
 * The keys by which the table of sound effects is searched.
 */
#pragma once

namespace Trekmont {

enum class SoundEffectType : int { None = 0, Water = 1, BranchShake = 2, Soil1 = 3, Package = 4, Unpackage = 5 };

}  // namespace Trekmont
