/*
 * Appends a value as a kind byte and its content, going down through lists, maps and records by
 * way of Write. A record's fields are first gathered in a map, which follows its number and type
 * name. What is refused still gets a kind byte, that of an empty value, so the counts written
 * around it stay right. Each record's height is kept, so that meeting it again needs no second
 * visit to check the depth.
 */
#include "engine/storage/ValueWriter.h"

#include <algorithm>
#include <cstring>

#include "engine/core/Guard.h"
#include "engine/core/TypeName.h"
#include "engine/storage/Record.h"
#include "engine/storage/ValueCodec.h"
#include "engine/storage/ValueKind.h"

namespace Engine {

void ValueWriter::Put(const void* data, std::size_t size) {
    const auto at = bytes.size();
    bytes.resize(at + size);
    // An empty container may give a null pointer, which memcpy must not get even for no bytes.
    if (size > 0) std::memcpy(bytes.data() + at, data, size);
}

void ValueWriter::PutText(std::string_view text) {
    PutCount(text.size());
    Put(text.data(), text.size());
}

void ValueWriter::Write(const Value& value) {
    const auto& held = value.Held();
    if (const auto* record = std::get_if<std::shared_ptr<Record>>(&held)) return PutRecord(*record);
    const bool nests = value.Is<ValueList>() || value.Is<ValueMap>();
    // Checked before the kind is written, because Refuse writes one of its own.
    if (nests && depth == ValueCodec::MaxDepth) return Refuse("too deeply nested");
    PutKind(held.index());
    std::visit(
        [this](const auto& content) {
            using T = std::decay_t<decltype(content)>;
            if constexpr (std::is_same_v<T, std::string>) {
                PutText(content);
            } else if constexpr (std::is_same_v<T, Bytes>) {
                PutCount(content.size());
                Put(content.data(), content.size());
            } else if constexpr (std::is_same_v<T, EnumValue>) {
                PutText(content.type);
                Put(content.number);
            } else if constexpr (std::is_same_v<T, ValueList>) {
                PutList(content);
            } else if constexpr (std::is_same_v<T, ValueMap>) {
                PutMap(content);
            } else if constexpr (std::is_trivially_copyable_v<T> && !std::is_empty_v<T>) {
                // Plain types are copied as they lie in memory. std::monostate is an empty type
                // and gets nothing after its kind.
                Put(content);
            }
        },
        held);
}

void ValueWriter::PutList(const ValueList& list) {
    deepest = std::max(deepest, ++depth);
    PutCount(list.size());
    for (const auto& item : list) Write(item);
    --depth;
}

void ValueWriter::PutMap(const ValueMap& map) {
    deepest = std::max(deepest, ++depth);
    PutCount(map.size());
    for (const auto& [name, value] : map) {
        PutText(name);
        Write(value);
    }
    --depth;
}

/// A record is written where it is first met; later only its number is written.
void ValueWriter::PutRecord(const std::shared_ptr<Record>& record) {
    if (!record) return PutKind(0);
    const auto& type = RecordType::NameOf(*record);
    if (type.empty()) return Refuse(TypeName(typeid(*record)) + " isn't registered");
    if (const auto known = records.find(record.get()); known != records.end()) {
        const auto& [shared, number, height] = known->second;
        // Still Open means that its fields are being written further up the call stack.
        if (height == Open) return Refuse(type + " contains itself");
        // A shared record may turn up deeper than at first: with height 3 it fits at depth 125,
        // but at 126 it would reach 129.
        if (depth + height > ValueCodec::MaxDepth) return Refuse(type + " is too deeply nested");
        deepest = std::max(deepest, depth + height);
        PutKind(KindOf<std::shared_ptr<Record>>());
        return Put(number);
    }
    if (depth == ValueCodec::MaxDepth) return Refuse(type + " is too deeply nested");

    const auto number = static_cast<std::uint32_t>(records.size());
    // Entered before its fields are written, so that a way back to it is noticed instead of
    // recursing forever. The number is the count so far, which is what the reader expects of a new
    // record.
    records.emplace(record.get(), Written{record, number});
    PutKind(KindOf<std::shared_ptr<Record>>());
    Put(number);
    PutText(type);

    ValueMap map;
    map.reserve(mostFields);
    Fields fields(Fields::Mode::Write, map);
    Guarded(nullptr, type.c_str(), [&] { record->Visit(fields); });
    mostFields = std::max(mostFields, map.size());

    // Starts again at this record's depth to measure its own height: from depth 4 down to level 6
    // it is 2. Afterwards the larger of both values stands for the records around it.
    const int outerDeepest = std::exchange(deepest, depth);
    PutMap(map);
    records[record.get()].height = deepest - depth;
    deepest = std::max(deepest, outerDeepest);
}

void ValueWriter::Refuse(const std::string& reason) {
    Log::Error("not saved: " + reason);
    PutKind(0);
}

}  // namespace Engine
