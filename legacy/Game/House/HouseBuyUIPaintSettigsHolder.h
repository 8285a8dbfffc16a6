/*
 * Looks up paints for inner walls, outer walls and the ground by id, all through one search. The
 * getters return references into the lists, so these must not be kept across a change to a list.
 */
#pragma once

#include <algorithm>
#include <memory>
#include <vector>

#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Material;
}

namespace Hollwick {

struct HouseBuyUIPaintSettigs {
    int ID = 0;
    Velmora::Data::Picture icon;
    std::shared_ptr<Engine::Material> material;
};

/// The paints for houses. An unknown id gives the first paint, which new houses have.
struct HouseBuyUIPaintSettigsHolder {
    using Paints = std::vector<HouseBuyUIPaintSettigs>;
    Paints insideWallSettings, outsideWallSettings, groundSettings;

    const HouseBuyUIPaintSettigs& GetInsideWallSetting(int ID) const { return Find(insideWallSettings, ID); }
    const HouseBuyUIPaintSettigs& GetOutsideWallSetting(int ID) const { return Find(outsideWallSettings, ID); }
    const HouseBuyUIPaintSettigs& GetGroundSetting(int ID) const { return Find(groundSettings, ID); }

private:
    static const HouseBuyUIPaintSettigs& Find(const Paints& paints, int ID) {
        const auto found = std::ranges::find(paints, ID, &HouseBuyUIPaintSettigs::ID);
        // The fallback needs at least one paint in each list that is asked: at(0) throws on an
        // empty one, whatever the id.
        return found == paints.end() ? paints.at(0) : *found;
    }
};

}  // namespace Hollwick
