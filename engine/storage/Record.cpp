/*
 * Links saved names with record classes in both directions and looks up fields while a record is
 * read. Registering fills both maps: one leads from a name to a function that makes the record,
 * the other from an object's class to its name.
 */
#include "engine/storage/Record.h"

#include <map>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Log.h"

namespace Engine {
namespace {

struct Entry {
    std::type_index type;
    std::shared_ptr<Record> (*make)();
};

/// Records register from other files' statics, so the table is made when it is first used.
struct Registry {
    // `std::less<>` allows a search by string_view without making a string.
    std::map<std::string, Entry, std::less<>> byName;
    std::unordered_map<std::type_index, std::string> names;
};

Registry& Get() {
    static auto* registry = new Registry;
    return *registry;
}

}  // namespace

void RecordType::Add(std::string savedName, const std::type_info& type, std::shared_ptr<Record> (*make)()) {
    // Keeps the first entry for a name. Registering the same class again is fine, another class is
    // refused.
    const auto [entry, isNew] = Get().byName.try_emplace(savedName, Entry{type, make});
    if (!isNew && entry->second.type != type) {
        return Log::Error("two record classes want to be saved as " + savedName);
    }
    // A class registered under two names is saved under the later one, and the earlier one can
    // still be loaded.
    Get().names.insert_or_assign(type, std::move(savedName));
}

std::shared_ptr<Record> RecordType::Make(std::string_view savedName) {
    const auto found = Get().byName.find(savedName);
    return found == Get().byName.end() ? nullptr : found->second.make();
}

const std::string& RecordType::NameOf(const Record& record) {
    static const std::string none;
    // Gives the object's actual class, because Record has virtual methods.
    const auto found = Get().names.find(typeid(record));
    return found == Get().names.end() ? none : found->second;
}

const Value* Fields::Find(std::string_view name) {
    // Fields are nearly always read in the order in which they were written.
    for (std::size_t tried = 0; tried < map.size(); ++tried) {
        // Goes on after the last hit and wraps around: with a, b, c and `next` at 2 it tries c, a,
        // b. A miss ends where it began, so the following field is still found at the first try.
        if (next >= map.size()) next = 0;
        const auto& [found, value] = map[next++];
        if (found == name) return &value;
    }
    return nullptr;
}

void Fields::Mismatch(std::string_view name) {
    Log::Warning("the saved field " + std::string(name) + " has another type now; it keeps its initial value");
}

}  // namespace Engine
