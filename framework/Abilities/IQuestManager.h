#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// The talks and tasks of the earlier games' characters.
class IQuestManager : public virtual ICharacterModule {};

}  // namespace Trekmont
