#pragma once

#include <memory>
#include <vector>

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Material;
class Template;
}  // namespace Engine

namespace Hollwick {

/// A design for the office: a material, or a set of things to put there. Models of the sign have neither.
struct OfficeDesignItem {
    int price = 0;
    Velmora::Data::Picture buttonSprite;
    std::shared_ptr<Engine::Material> material;
    Engine::Ref<const Engine::Template> prefab;
};

/// All designs for the office. The first of each list is free. Saved games identify them by their place in the list, so
/// new ones go to the end.
struct OfficeDesignSettings {
    using Items = std::vector<OfficeDesignItem>;

    int tabelaNameBuyPrice = 0;  // for new letters on the sign
    Items insideFurnuriteItems, insideWallTextureItem, insideGroundTextureItem;
    Items outsideWallTextureItem, outsideGroundTextureItem, outsideFurnuriteItems;
    Items tabelaModelSettings;

    /// None for an unknown sign.
    const OfficeDesignItem* GetSignData(int ID) const {
        const auto place = static_cast<std::size_t>(ID);
        return place < tabelaModelSettings.size() ? &tabelaModelSettings[place] : nullptr;
    }
};

}  // namespace Hollwick
