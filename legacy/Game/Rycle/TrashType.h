/*
 * Each value is also the index of the matching bin.
 */
#pragma once

namespace Hollwick {

enum class TrashType : int { Glass = 0, Metal = 1, Paper = 2, Plastic = 3 };

}  // namespace Hollwick
