#pragma once

#include <vector>

#include "engine/storage/Record.h"
#include "store/Managers/Profile/MoneyPurpose.h"

namespace Velmora::Game {

/// What each purpose brought or took, today and the day before. It counts whole dollars, as players read the balance:
/// all purposes together make up how far the balance has moved.
class MoneyBook : public Engine::Record {
public:
    int Today(MoneyPurpose purpose) const { return Read(today, purpose); }
    int Yesterday(MoneyPurpose purpose) const { return Read(yesterday, purpose); }

    void Note(double dollars, MoneyPurpose purpose);
    void StartNextDay();

    void Visit(Engine::Fields& fields) override { fields("today", today)("yesterday", yesterday); }

private:
    using Sums = std::vector<double>;  // by purpose, up to the last one that was used
    static int Read(const Sums& sums, MoneyPurpose purpose);

    Sums today, yesterday;
};

}  // namespace Velmora::Game
