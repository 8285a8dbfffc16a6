#pragma once

#include <memory>
#include <vector>

#include "engine/storage/Record.h"

namespace Engine {

/// The records of that class in a saved list; other entries are left out.
template <class T>
std::vector<std::shared_ptr<T>> RecordsOf(const Value& saved) {
    std::vector<std::shared_ptr<T>> records;
    for (const auto& item : saved.As<ValueList>()) {
        if (auto record = item.AsRecord<T>()) records.push_back(std::move(record));
    }
    return records;
}

}  // namespace Engine
