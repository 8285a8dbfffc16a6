#pragma once

namespace Hollwick {

/// Flags: a house may take several kinds.
enum class TenantType { None = 0, Normal = 1, Rascal = 2, Reserved = 4, Greedy = 8 };

}  // namespace Hollwick
