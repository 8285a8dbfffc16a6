#pragma once

#include "engine/core/Event.h"

namespace Casino {

/// A table's own account of the evening: it falls with every chip that is laid, and rises with what comes back. It is
/// separate from the player's money.
class BalanceManager {
public:
    Engine::Event<> OnChanged;

    int Balance() const { return balance; }
    void SetBalance(int value) {
        balance = value;
        OnChanged();
    }
    void ChangeBalance(int value) { SetBalance(balance + value); }

private:
    int balance = 0;
};

}  // namespace Casino
