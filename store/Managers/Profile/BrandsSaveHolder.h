/*
 * Keeps the unlocked brands as a list without duplicates; BrandUnlocked looks a name up before
 * adding it, so repeated calls do no harm.
 */
#pragma once

#include <algorithm>

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// The brands whose products can be ordered, by name.
class BrandsSaveHolder : public Engine::Record {
public:
    std::vector<std::string> unlockedBrands;

    bool IsBrandUnlocked(const std::string& brandName) const {
        // Names must match exactly, so a difference in case makes another brand.
        return std::ranges::find(unlockedBrands, brandName) != unlockedBrands.end();
    }
    void BrandUnlocked(const std::string& brandName) {
        if (!IsBrandUnlocked(brandName)) unlockedBrands.push_back(brandName);
    }

    void Visit(Engine::Fields& fields) override { fields("unlockedBrands", unlockedBrands); }
};

}  // namespace Velmora::Game
