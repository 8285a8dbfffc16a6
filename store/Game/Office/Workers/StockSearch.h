#pragma once

#include <string>
#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class PlaceableInteractInfo;

/// Where a worker can get products, and where he can put them: only places that he can walk to.
class StockSearch {
public:
    /// A slot, and where to stand to reach it.
    struct Place {
        Engine::Ref<PlaceableInteractInfo> slot;
        Engine::Ref<Engine::SceneObject> point;
        explicit operator bool() const { return static_cast<bool>(slot); }
    };

    explicit StockSearch(const Engine::SceneObject& worker) : worker(worker) {}

    /// The emptiest of the displays for such products.
    Place GetHalfEmptyShelfByProductSpecialID(const std::string& productSpecialID) const;
    bool HasEmptyShelf(const std::string& productSpecialID) const {
        return static_cast<bool>(GetHalfEmptyShelfByProductSpecialID(productSpecialID));
    }
    /// A box with the same in it, or else an empty one.
    Place FindEmptyStorageBox(const std::string& productSpecialID) const;
    /// A box that has some.
    Place HasItemInStorageBoxes(const std::string& productSpecialID) const;
    /// The emptiest display that can be filled from the storage room, and that no other worker is about to fill.
    Place GetHalfEmptyShelf() const;

    /// How many of them the displays have room for.
    static int GetRequiredCount(const std::string& productSpecialID);
    /// How many more the storage boxes have room for, besides what workers are already bringing there.
    static int GetFreeStorageCount(const std::string& productSpecialID);
    /// In storage, or on a display that nobody else is filling.
    static bool HasPlaceFor(const std::string& productSpecialID);
    /// Whether displays lack something that isn't in storage.
    static bool IsAnythingSoldOut();
    /// Whether displays lack something that is in storage, and nobody is bringing it.
    static bool IsAnythingLeftInStorage();
    /// Whether a display has never had any product, so that nobody knows what belongs there.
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
