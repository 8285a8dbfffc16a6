#pragma once

#include <algorithm>

namespace Velmora::Data {

/// The entry of that key. An unknown one gives the first, so that an older save still loads with something in its
/// place; none only from an empty list.
template <class List, class Key, class KeyOf>
auto FindOrFirst(const List& entries, const Key& key, KeyOf keyOf) {
    const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return keyOf(*entry) == key; });
    if (found != entries.end()) return found->get();
    return entries.empty() ? nullptr : entries.front().get();
}

}  // namespace Velmora::Data
