/*
 * Turns a letter into keys of the "Mail" texts, and names the fields that are stored.
 */
#include "legacy/Game/Computer/Letter.h"

#include <array>

namespace Hollwick {

Engine::Wording Letter::Words(const char* part) const {
    // In the order of Letter::Kind, whose value is the index: RentDue is 3 and gives "Rent due" as
    // subject, "Rent due text" as body.
    constexpr std::array Kinds{"Welcome", "Bought", "Sold", "Rent due", "Tenant left", "Contract ended"};
    return {"Mail",
            std::string(Kinds.at(static_cast<std::size_t>(kind))) + part,
            {std::to_string(houseNo), std::to_string(paid)}};
}

void Letter::Visit(Engine::Fields& fields) {
    fields("kind", kind)("houseNo", houseNo)("day", day)("isRead", isRead)("paid", paid);
}

}  // namespace Hollwick
