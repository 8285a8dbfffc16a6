#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Ref.h"

namespace Trekmont {

/// Authored data of the framework that is looked up by id and name. The store scene initialises it when it wakes.
template <class T>
class AssetDatabase : public Engine::Object {
public:
    inline static Engine::Ref<T> Instance;

    static bool AssetExists() { return static_cast<bool>(Instance); }

    void Initialize() {
        GenerateDictionaries();
        Instance = static_cast<T*>(this);
    }

protected:
    virtual void GenerateDictionaries() {}

    /// For frequent lookups by key. Of two entries with the same key, the first one counts.
    template <class Key, class Entry>
    using Dictionary = std::unordered_map<Key, const Entry*>;
    template <class Key, class Entry, class Field>
    static void Fill(Dictionary<Key, Entry>& dictionary, const std::vector<Entry>& list, Field field) {
        dictionary.clear();
        for (const auto& entry : list) dictionary.try_emplace(std::invoke(field, entry), &entry);
    }
    template <class Key, class Entry>
    static const Entry* LookUp(const Dictionary<Key, Entry>& dictionary, const Key& key) {
        const auto found = dictionary.find(key);
        return found == dictionary.end() ? nullptr : found->second;
    }

    /// The first entry whose field has that value; -1 when there is none.
    template <class List, class Value, class Field>
    static int IndexOf(const List& list, const Value& value, Field field) {
        const auto found = std::ranges::find(list, value, field);
        return found == list.end() ? -1 : static_cast<int>(found - list.begin());
    }
    template <class List, class Value, class Field>
    static auto Find(const List& list, const Value& value, Field field) {
        const int index = IndexOf(list, value, field);
        return index < 0 ? nullptr : &list[static_cast<std::size_t>(index)];
    }
    /// The nearest one for an index out of range; none in an empty list.
    template <class List>
    static auto AtIndex(const List& list, int index) {
        return list.empty() ? nullptr : &list[static_cast<std::size_t>(std::clamp<int>(index, 0, list.size() - 1))];
    }
    template <class List, class Field>
    static std::vector<std::string> NamesOf(const List& list, Field field) {
        std::vector<std::string> names;
        for (const auto& entry : list) names.push_back(std::invoke(field, entry));
        return names;
    }
};

}  // namespace Trekmont
