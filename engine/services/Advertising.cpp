/*
 * Holds one shared advertiser: Get makes a SponsorAdvertiser if none is set, and a static reset
 * drops it.
 */
#include "engine/services/Advertising.h"

#include "engine/core/Static.h"
#include "engine/services/SponsorAdvertiser.h"

namespace Engine {
namespace {

std::unique_ptr<IAdvertiser>& Current() {
    static std::unique_ptr<IAdvertiser> advertiser;
    [[maybe_unused]] static const bool resets = (Statics::OnReset([] { advertiser.reset(); }), true);
    return advertiser;
}

}  // namespace

IAdvertiser& Advertising::Get() {
    auto& advertiser = Current();
    if (!advertiser) advertiser = std::make_unique<SponsorAdvertiser>();
    return *advertiser;
}

// The former advertiser is destroyed here, so a reference kept from an earlier Get no longer
// holds.
void Advertising::Use(std::unique_ptr<IAdvertiser> advertiser) { Current() = std::move(advertiser); }

}  // namespace Engine
