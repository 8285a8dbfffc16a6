#pragma once

#include <string>

#include "engine/storage/Record.h"

namespace Velmora::Game::Cargo {

/// One ordered unit: a pack of a product, or a piece of furniture.
class TruckOrderItemData : public Engine::Record {
public:
    std::string specialId;  // id in the catalogue
    bool isFurniture = false;
    bool isProduct = false;

    TruckOrderItemData() = default;
    TruckOrderItemData(std::string specialId, bool isFurniture, bool isProduct)
        : specialId(std::move(specialId)), isFurniture(isFurniture), isProduct(isProduct) {}

    void Visit(Engine::Fields& fields) override {
        fields("specialId", specialId)("isFurniture", isFurniture)("isProduct", isProduct);
    }
};

}  // namespace Velmora::Game::Cargo
