#pragma once

#include <algorithm>
#include <utility>

#include "engine/core/Random.h"

namespace Trekmont {

enum class SelectionType : int { Random = 0, RandomExcludeLast = 1, Sequence = 2 };

/// Picks one of several sounds, items, names.
class ItemSelection {
public:
    /// `last` is the index of the previous pick and becomes that of this one. None when there is nothing to pick.
    /// RandomExcludeLast reorders the items: the previous pick goes to the front, where it isn't drawn.
    template <class List>
    static auto* Select(List& items, int& last, SelectionType method) {
        const int count = static_cast<int>(std::size(items));
        if (count == 0) return static_cast<decltype(std::data(items))>(nullptr);
        last = Next(items, count, last, method);
        return std::data(items) + last;
    }
    template <class List>
    static auto* SelectRandom(List& items) {
        int last = 0;
        return Select(items, last, SelectionType::Random);
    }

private:
    template <class List>
    static int Next(List& items, int count, int last, SelectionType method) {
        switch (method) {
            case SelectionType::Random: return Engine::Random::Range(0, count);
            case SelectionType::RandomExcludeLast:
                if (count == 1) return 0;
                std::swap(items[0], items[std::clamp(last, 0, count - 1)]);
                return Engine::Random::Range(1, count);
            case SelectionType::Sequence: return ((last + 1) % count + count) % count;
        }
        return 0;
    }
};

}  // namespace Trekmont
