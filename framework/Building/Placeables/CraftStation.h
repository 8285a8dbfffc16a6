#pragma once

#include <vector>

#include "framework/Interaction/Interactable.h"

namespace Trekmont {

/// A place where more can be made than with bare hands.
class CraftStation : public Interactable {
public:
    std::vector<int> m_CraftableLevels;
};

}  // namespace Trekmont
