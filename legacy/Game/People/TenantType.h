#pragma once

namespace Hollwick {

/// How reliable a tenant is. Saved by number.
enum class TenantType { None = 0, Normal = 1, Rascal = 2, Reserved = 4, Greedy = 8 };

}  // namespace Hollwick
