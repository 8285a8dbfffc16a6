#pragma once

#include "engine/storage/Record.h"

namespace Hollwick::PlayerWorkers {

/// A cleaner who works for the player.
class CleanerData : public Engine::Record {
public:
    static constexpr int Idle = -1;

    int cleanerID = 0;
    int cleaningHouseNo = Idle;
    float cleaningHouseEndNormalizedTime = 0;  // of the day

    bool IsIdle() const { return cleaningHouseNo == Idle; }

    void Visit(Engine::Fields& fields) override {
        fields("cleanerID", cleanerID)("cleaningHouseNo", cleaningHouseNo);
        fields("cleaningHouseEndNormalizedTime", cleaningHouseEndNormalizedTime);
    }
};

}  // namespace Hollwick::PlayerWorkers
