/*
 * Sorts hits by how they wound; DamageInfo falls back on Generic when no kind is given.
 */
#pragma once

namespace Trekmont {

enum class DamageType : int { Generic = 0, Cut = 1, Hit = 2, Stab = 3, Bullet = 4 };

}  // namespace Trekmont
