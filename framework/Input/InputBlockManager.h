#pragma once

#include <algorithm>

namespace Trekmont::InputSystem {

class InputBlockManager {
public:
    /// Counts the blockers of one input; it is free again when all of them have let go.
    class InputBlocker {
    public:
        void IncrementBlockers() { ++m_BlockersCount; }
        void DecrementBlockers() { m_BlockersCount = std::max(m_BlockersCount - 1, 0); }
        void RemoveAllBlockers() { m_BlockersCount = 0; }
        bool IsBlocked() const { return m_BlockersCount > 0; }

    private:
        int m_BlockersCount = 0;
    };
};

}  // namespace Trekmont::InputSystem
