#pragma once

#include "engine/storage/Record.h"
#include "engine/text/Wording.h"

namespace Hollwick {

/// A letter to the player. Its kind determines the text.
class Letter : public Engine::Record {
public:
    enum class Kind : int { Welcome, Bought, Sold, RentDue, TenantLeft, ContractEnded };

    Kind kind = Kind::Welcome;
    int houseNo = 0;
    int paid = 0;  // by the house's owner, for its tenant
    int day = 0;
    bool isRead = false;

    Engine::Wording Subject() const { return Words(""); }
    Engine::Wording Text() const { return Words(" text"); }
    void Visit(Engine::Fields& fields) override;

private:
    Engine::Wording Words(const char* part) const;
};

}  // namespace Hollwick
