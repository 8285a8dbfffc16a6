#pragma once

#include <vector>

#include "engine/storage/Record.h"
#include "store/Managers/Profile/MoneyPurpose.h"

namespace Velmora::Game {

/// What each purpose earned or cost, today and yesterday. It counts whole dollars, as players see the balance: the sums
/// of all purposes add up to the change of the balance.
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
