/*
 * Keeps a list of product ids in which being present means being unlocked. UnlockNewDress looks
 * the id up before it appends, so a repeated id adds no second entry.
 */
#pragma once

#include <string>
#include <vector>

namespace Velmora::Game {

struct UnlockedProductSaveData {
    std::string specialId;
};

class UnlockedProductsListHolder {
public:
    std::vector<UnlockedProductSaveData> productsLit;

    /// None if the product isn't unlocked.
    const UnlockedProductSaveData* GetDressByID(const std::string& specialId) const {
        for (const auto& entry : productsLit) {
            // Points into the list, so it is valid only until the list changes.
            if (entry.specialId == specialId) return &entry;
        }
        return nullptr;
    }
    bool IsUnlocked(const std::string& specialId) const { return GetDressByID(specialId) != nullptr; }
    void UnlockNewDress(const std::string& specialId) {
        if (!IsUnlocked(specialId)) productsLit.push_back({specialId});
    }
};

}  // namespace Velmora::Game
