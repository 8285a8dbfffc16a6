#pragma once

namespace Hollwick {

/// Likewise for the town, the profile, and what else is in this folder.
void RegisterTypes();

}  // namespace Hollwick
