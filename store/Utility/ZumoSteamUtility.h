#pragma once

namespace Velmora::Utility {

/// Opens the game's page in the store.
class ZumoSteamUtility {
public:
    static void OpenSteamStore();
    static void OpenSteamStoreHollwick();
};

}  // namespace Velmora::Utility
