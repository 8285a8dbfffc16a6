#include "engine/services/Web.h"

#include <ifaddrs.h>
#include <net/if.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cctype>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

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

/// A process that hands an address to the browser. Some end at once; others stay as long as the browser does.
struct Opener {
    pid_t process;
    std::string address;
    float since;
};
Static<std::vector<Opener>> openers;

void TellNotOpened(const std::string& address) {
    Log::Warning("no browser opens " + address);
    Web::OnNotOpened(address);
}

void WatchOpeners() {
    constexpr float NoticedAtOnce = 10;  // seconds; one that ends later had opened it
    for (const auto& opener : std::exchange(*openers, {})) {
        int status = 0;
        if (waitpid(opener.process, &status, WNOHANG) == 0) {
            openers->push_back(opener);
        } else if (status != 0 && Time::UnscaledNow() - opener.since < NoticedAtOnce) {
            TellNotOpened(opener.address);
        }
    }
}

}  // namespace

bool Web::Open(const std::string& address) {
    if (!IsWebAddress(address)) {
        Log::Error("not a web address: " + address);
        return false;
    }
    static bool hooked = false;
    if (!std::exchange(hooked, true)) Loop::On(Stage::Frame, WatchOpeners);
    // The address is one argument; no shell reads it. Libraries preloaded into the game aren't meant for the browser.
    std::string words[] = {"env", "-u", "LD_PRELOAD", "xdg-open", address};
    char* const arguments[] = {words[0].data(), words[1].data(), words[2].data(),
                               words[3].data(), words[4].data(), nullptr};
    pid_t process = 0;
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, arguments, environ) != 0) {
        TellNotOpened(address);
        return false;
    }
    openers->push_back({process, address, Time::UnscaledNow()});
    return true;
}

bool Web::IsReachable() { return *reachable ? **reachable : HasNetwork(); }
void Web::SetReachable(bool value) { reachable = std::optional(value); }

}  // namespace Engine
