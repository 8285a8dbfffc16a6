#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// A tenant taken to court.
class CaseData : public Engine::Record {
public:
    int houseNo = 0;
    int avatarIndex = 0;  // one of the people that can be talked to
    bool caseStarted = false;
    bool winCase = false;
    int caseEndDay = 0;

    void Visit(Engine::Fields& fields) override {
        fields("houseNo", houseNo)("avatarIndex", avatarIndex)("caseStarted", caseStarted)("winCase", winCase);
        fields("caseEndDay", caseEndDay);
    }
};

}  // namespace Hollwick
