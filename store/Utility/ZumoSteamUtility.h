#pragma once

namespace Velmora::Utility {

/// Leads players to the game's page in the store.
class ZumoSteamUtility {
public:
    static void OpenSteamStore();
    static void OpenSteamStoreHollwick();
};

}  // namespace Velmora::Utility
