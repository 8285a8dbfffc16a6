#pragma once

#include <vector>

namespace Engine {

/// What an item carries to be in a MarkList.
struct Mark {
    int index = -1;
};

/// A list of items that need some work. Each is in it at most once, and adding and removing are cheap.
template <class T, Mark T::*mark>
class MarkList {
public:
    void Add(T& item) {
        if ((item.*mark).index >= 0) return;
        (item.*mark).index = static_cast<int>(items.size());
        items.push_back(&item);
    }
    void Remove(T& item) {
        if ((item.*mark).index >= 0) items[(item.*mark).index] = nullptr;
        (item.*mark).index = -1;
    }
    /// Also visits items added meanwhile.
    template <class Visit>
    void ForEach(Visit&& visit) {
        for (std::size_t i = 0; i < items.size(); ++i) {
            if (items[i]) visit(*items[i]);
        }
    }
    void Clear() {
        for (auto* item : items) {
            if (item) (item->*mark).index = -1;
        }
        items.clear();
    }
    bool IsEmpty() const { return items.empty(); }

private:
    std::vector<T*> items;
};

}  // namespace Engine
