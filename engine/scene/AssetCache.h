#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/scene/Loop.h"

namespace Engine {

/// Things read from files, loaded once and shared. Each stays for the scene that asked for it, and afterwards for as
/// long as it is in use. Caches are never destroyed.
template <class T>
class AssetCache {
public:
    AssetCache() {
        Loop::On(Stage::SceneChange, [this] { ForgetWishes(); });
        Loop::On(Stage::SceneReady, [this] { DropUnwanted(); });
    }
    AssetCache(const AssetCache&) = delete;

    /// `read` makes it when it isn't there.
    std::shared_ptr<const T> Get(const std::string& name, const auto& read) {
        auto& asset = assets[name];
        if (!asset.kept) asset.kept = asset.known.lock();
        if (!asset.kept) asset.known = asset.kept = read();
        asset.isWanted = true;
        return asset.kept;
    }

private:
    struct Asset {
        std::shared_ptr<const T> kept;
        std::weak_ptr<const T> known;
        bool isWanted = false;
    };
    void ForgetWishes() {
        for (auto& [name, asset] : assets) asset.isWanted = false;
    }
    /// Two scenes share much, so the old one's things are only dropped when the new one has asked for its own.
    void DropUnwanted() {
        for (auto& [name, asset] : assets) {
            if (!asset.isWanted) asset.kept.reset();
        }
        std::erase_if(assets, [](const auto& entry) { return entry.second.known.expired(); });
    }

    std::map<std::string, Asset, std::less<>> assets;
};

}  // namespace Engine
