#pragma once

#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

/// The sum of today's entries in the book, for all purposes, in whole dollars.
inline int BookTotal() {
    int total = 0;
    for (int purpose = 0; purpose < static_cast<int>(Game::MoneyPurpose::Count); ++purpose)
        total += Game::PlayerDatabase::Instance()->book.Today(static_cast<Game::MoneyPurpose>(purpose));
    return total;
}

}  // namespace Velmora
