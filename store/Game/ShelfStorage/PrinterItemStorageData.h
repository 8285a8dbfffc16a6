#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// Which product stands on which spot of a storage; an empty id is a free spot.
class PrinterItemStorageData : public Engine::Record {
public:
    int productsCount = 0;
    std::string productSpecialId;  // the last one added; empty if there are none
    std::vector<std::string> productsList;

    /// Whether there is anything: the id is ignored.
    bool HasItem(std::string_view /*id*/) const { return productsCount > 0; }
    // -1 when there is none.
    int GetEmptyDataIndex() const;
    int GetFullDataIndex() const;
    int GetDataIndexByModelID(std::string_view id) const;

    void Add(int index, const std::string& specialId);
    void Remove(int index);

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
