#pragma once

#include <algorithm>
#include <concepts>
#include <cstddef>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/core/Random.h"

namespace Velmora {

/// Small helpers for lists.
class ListArrayExtensions {
public:
    template <class List>
    static auto& GetRandomItem(List& list) {
        return list[RandomIndex(list, "Cannot select a random item from an empty list")];
    }
    template <class List>
    static auto RemoveRandom(List& list) {
        return Take(list, RandomIndex(list, "Cannot remove a random item from an empty list"));
    }
    /// Puts it before the item that is at `newIndex` now.
    template <class List>
    static void Move(List& list, std::size_t oldIndex, std::size_t newIndex) {
        auto item = Take(list, oldIndex);
        list.insert(list.begin() + static_cast<std::ptrdiff_t>(newIndex > oldIndex ? newIndex - 1 : newIndex),
                    std::move(item));
    }
    /// The same for the first item equal to `item`, which must be in the list. In a list of integers, an integer
    /// means the place.
    template <class List, std::same_as<typename List::value_type> Item>
    requires(!std::same_as<Item, int>) static void Move(List& list, const Item& item, std::size_t newIndex) {
        Move(list, static_cast<std::size_t>(std::ranges::find(list, item) - list.begin()), newIndex);
    }
    template <class List>
    static void RemoveNulls(List& list) {
        std::erase_if(list, [](const auto& item) { return !item; });
    }

    template <class List>
    static bool IsNullOrEmpty(const List* list) {
        return !list || list->empty();
    }
    template <class List>
    static auto& SelectLastIndex(List& list) {
        return list.back();
    }

private:
    template <class List>
    static std::size_t RandomIndex(const List& list, const char* complaint) {
        if (list.empty()) throw std::out_of_range(complaint);
        return static_cast<std::size_t>(Engine::Random::Range(0, static_cast<int>(list.size())));
    }
    template <class List>
    static auto Take(List& list, std::size_t index) {
        auto item = std::move(list.at(index));
        list.erase(list.begin() + static_cast<std::ptrdiff_t>(index));
        return item;
    }
};

}  // namespace Velmora
