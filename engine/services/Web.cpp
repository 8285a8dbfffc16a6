#include "engine/services/Web.h"

#include <SDL_misc.h>
#include <ifaddrs.h>
#include <net/if.h>

#include <algorithm>
#include <cctype>
#include <memory>
#include <optional>

#include "engine/core/Log.h"
#include "engine/core/Static.h"

namespace Engine {
namespace {

Static<std::optional<bool>> reachable;

bool IsWebAddress(const std::string& address) {
    const bool isPlain = std::none_of(address.begin(), address.end(), [](unsigned char letter) {
        return std::isspace(letter) || std::iscntrl(letter);
    });
    return isPlain && (address.starts_with("https://") || address.starts_with("http://"));
}

/// Whether any network but the machine's own is up.
bool HasNetwork() {
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return false;
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> all(first, &freeifaddrs);
    for (const auto* each = first; each; each = each->ifa_next) {
        if (each->ifa_addr && (each->ifa_flags & IFF_RUNNING) && !(each->ifa_flags & IFF_LOOPBACK)) return true;
    }
    return false;
}

}  // namespace

bool Web::Open(const std::string& address) {
    if (!IsWebAddress(address)) {
        Log::Error("not a web address: " + address);
        return false;
    }
    // Hands the address to the desktop's browser as one argument; no shell reads it.
    if (SDL_OpenURL(address.c_str()) == 0) return true;
    Log::Warning("no browser opens " + address);
    return false;
}

bool Web::IsReachable() { return *reachable ? **reachable : HasNetwork(); }
void Web::SetReachable(bool value) { reachable = std::optional(value); }

}  // namespace Engine
