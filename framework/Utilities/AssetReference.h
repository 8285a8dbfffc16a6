#pragma once

#include <concepts>
#include <functional>
#include <utility>

namespace Trekmont {

/// Refers to an entry of a database by the value that identifies it. Each kind of entry has its own kind of reference,
/// and ToString gives the entry's name.
template <class Value>
struct AssetReference {
    Value m_Value{};

    AssetReference() = default;
    AssetReference(Value value) : m_Value(std::move(value)) {}
    operator const Value&() const { return m_Value; }
    bool operator==(const AssetReference&) const = default;
    bool operator==(const Value& value) const { return m_Value == value; }
};

}  // namespace Trekmont

/// Equal ones hash alike, so any kind of reference can be a key.
template <class Reference>
requires std::derived_from<Reference, Trekmont::AssetReference<decltype(Reference::m_Value)>>
struct std::hash<Reference> {
    std::size_t operator()(const Reference& reference) const noexcept {
        return std::hash<decltype(reference.m_Value)>()(reference.m_Value);
    }
};
