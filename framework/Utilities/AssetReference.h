#pragma once

#include <utility>

namespace Trekmont {

/// An entry of a database by what it is known by. Each kind of entry has its own kind of reference, and ToString gives
/// the entry's name.
template <class Value>
struct AssetReference {
    Value m_Value{};

    AssetReference() = default;
    AssetReference(Value value) : m_Value(std::move(value)) {}
    bool operator==(const AssetReference&) const = default;
};

}  // namespace Trekmont
