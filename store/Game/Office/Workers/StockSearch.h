#pragma once

#include <string>
#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class PlaceableInteractInfo;

/// Where a worker can get goods, and where he can put them: only what he can walk to.
class StockSearch {
public:
    /// A slot, and where to stand for it.
    struct Place {
        Engine::Ref<PlaceableInteractInfo> slot;
        Engine::Ref<Engine::SceneObject> point;
        explicit operator bool() const { return static_cast<bool>(slot); }
    };

    explicit StockSearch(const Engine::SceneObject& worker) : worker(worker) {}

    /// The emptiest of the displays where such products belong.
    Place GetHalfEmptyShelfByProductSpecialID(const std::string& productSpecialID) const;
    bool HasEmptyShelf(const std::string& productSpecialID) const {
        return static_cast<bool>(GetHalfEmptyShelfByProductSpecialID(productSpecialID));
    }
    /// A box with the same in it, or else an empty one.
    Place FindEmptyStorageBox(const std::string& productSpecialID) const;
    /// A box to fetch it from.
    Place HasItemInStorageBoxes(const std::string& productSpecialID) const;
    /// The emptiest display that he can fill from the storage room, unless somebody is about to do it.
    Place GetHalfEmptyShelf() const;

    /// How many of them the displays have room for.
    static int GetRequiredCount(const std::string& productSpecialID);
    /// How many more of them the storage boxes have room for, once everybody has put away what he carries there.
    static int GetFreeStorageCount(const std::string& productSpecialID);
    /// There, or on a display that nobody else fills.
    static bool HasPlaceFor(const std::string& productSpecialID);
    /// Displays have room for something that isn't in storage.
    static bool IsAnythingSoldOut();
    /// Displays have room for something that is in storage, and nobody brings it.
    static bool IsAnythingLeftInStorage();
    /// Nobody has shown yet what belongs there.
    static bool IsAnyDisplayUnused();

private:
    using Slots = std::vector<Engine::Ref<PlaceableInteractInfo>>;
    /// The highest rank first.
    template <class Fits, class Rank>
    Place Find(const Slots& slots, Fits fits, Rank rank) const;
    Engine::SceneObject* NearestPoint(const PlaceableInteractInfo& slot) const;

    const Engine::SceneObject& worker;
};

}  // namespace Velmora::Game
