#pragma once

#include "framework/Building/Placeables/StorageStation.h"

namespace Trekmont {

/// A table on which things are laid out for sale.
class SellStation : public StorageStation {};

}  // namespace Trekmont
