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

/// Something to choose for the office: a material, or things that stand there. Sign models have neither.
struct OfficeDesignItem {
    int price = 0;
    Velmora::Data::Picture buttonSprite;
    std::shared_ptr<Engine::Material> material;
    Engine::Ref<const Engine::Template> prefab;
};

/// What the office can look like. Of each list the first design is free; saved games know the others by their place in
/// it, so new ones go to the end.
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
