#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// What the character carries in its bags.
class IInventory : public virtual ICharacterModule {};

}  // namespace Trekmont
