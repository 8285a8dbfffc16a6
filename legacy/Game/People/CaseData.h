#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// A tenant who went to court, or will.
class CaseData : public Engine::Record {
public:
    int houseNo = 0;
    int avatarIndex = 0;  // of the people whom one can talk to
    bool caseStarted = false;
    bool winCase = false;
    int caseEndDay = 0;

    void Visit(Engine::Fields& fields) override {
        fields("houseNo", houseNo)("avatarIndex", avatarIndex)("caseStarted", caseStarted)("winCase", winCase);
        fields("caseEndDay", caseEndDay);
    }
};

}  // namespace Hollwick
