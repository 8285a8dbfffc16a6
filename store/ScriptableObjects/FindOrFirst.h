#pragma once

#include <algorithm>

namespace Velmora::Data {

/// The entry with that key. For an unknown key it is the first entry, so that old saves still load; none only if the
/// list is empty.
template <class List, class Key, class KeyOf>
auto FindOrFirst(const List& entries, const Key& key, KeyOf keyOf) {
    const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return keyOf(*entry) == key; });
    if (found != entries.end()) return found->get();
    return entries.empty() ? nullptr : entries.front().get();
}

}  // namespace Velmora::Data
