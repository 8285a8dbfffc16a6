/*
 * Rebuilds one value from bytes by recursion: a kind byte picks the branch, and lists, maps and
 * records read their contents through ReadValue again. The bytes are taken through TakeBytes,
 * which checks what is left before it moves on, and faults in them throw Damaged. Records are
 * numbered in the order in which they are met, so that a number alone later gives the same object
 * again. The nesting is followed in `depth` and `deepest` and limited by Reach.
 */
#include "engine/storage/ValueReader.h"

#include <algorithm>
#include <utility>

#include "engine/core/Guard.h"
#include "engine/storage/Record.h"
#include "engine/storage/ValueCodec.h"
#include "engine/storage/ValueKind.h"

namespace Engine {
namespace {

/// A damaged count may be huge, so memory is only taken as the items are really read.
constexpr std::size_t LargestReserve = 1024;

}  // namespace

Value ValueReader::ReadAll() {
    Value value = ReadValue();
    if (at != end) throw Damaged("more than one value");
    // Waits for the end check, so damaged bytes call no OnLoaded. The raw pointers hold because
    // `records` keeps a share of each record.
    for (auto* record : loaded) Guarded(nullptr, "loaded record", [&] { record->OnLoaded(); });
    return value;
}

const std::uint8_t* ValueReader::TakeBytes(std::size_t size) {
    // Compares sizes, since `at + size` could overflow for a damaged size.
    if (size > static_cast<std::size_t>(end - at)) throw Damaged("a value reaches past the end");
    return std::exchange(at, at + size);
}

std::size_t ValueReader::TakeCount(std::size_t leastSize) {
    const std::size_t count = Take<std::uint32_t>();
    // Dividing avoids an overflow of the product: with 20 bytes left and items of at least 5, a
    // count above 4 throws.
    if (count > static_cast<std::size_t>(end - at) / leastSize) throw Damaged("a count is larger than the file");
    return count;
}

std::string ValueReader::TakeText() {
    const auto size = TakeCount(1);
    return {reinterpret_cast<const char*>(TakeBytes(size)), size};
}

void ValueReader::Reach(int level) {
    if (level > ValueCodec::MaxDepth) throw Damaged("too deeply nested");
    deepest = std::max(deepest, level);
}

Value ValueReader::ReadValue() {
    const std::size_t kind = *TakeBytes(1);
    if (kind == KindOf<std::shared_ptr<Record>>()) return ReadRecord();
    Value value;
    switch (kind) {
        case KindOf<std::monostate>(): break;
        case KindOf<bool>(): value = Take<std::uint8_t>() != 0; break;
        case KindOf<int>(): value = Take<int>(); break;
        case KindOf<std::int64_t>(): value = Take<std::int64_t>(); break;
        case KindOf<float>(): value = Take<float>(); break;
        case KindOf<double>(): value = Take<double>(); break;
        case KindOf<std::string>(): value = TakeText(); break;
        case KindOf<Bytes>(): {
            const auto size = TakeCount(1);
            const auto* from = TakeBytes(size);
            value = Bytes(from, from + size);
            break;
        }
        case KindOf<Vec2>(): value = Take<Vec2>(); break;
        case KindOf<Vec3>(): value = Take<Vec3>(); break;
        case KindOf<Vec4>(): value = Take<Vec4>(); break;
        case KindOf<Quat>(): value = Take<Quat>(); break;
        case KindOf<EnumValue>(): {
            auto type = TakeText();
            value = EnumValue{std::move(type), Take<int>()};
            break;
        }
        case KindOf<DateTime>(): value = Take<DateTime>(); break;
        case KindOf<ValueList>(): value = ReadList(); break;
        case KindOf<ValueMap>(): value = ReadMap(); break;
        default: throw Damaged("an unknown kind of value");
    }
    return value;
}

ValueList ValueReader::ReadList() {
    const auto count = TakeCount(1);
    Reach(++depth);
    ValueList list;
    list.reserve(std::min(count, LargestReserve));
    for (std::size_t i = 0; i < count; ++i) list.push_back(ReadValue());
    --depth;
    return list;
}

ValueMap ValueReader::ReadMap() {
    // An entry takes at least 5 bytes: 4 for the length of its name and 1 for the kind of its
    // value.
    const auto count = TakeCount(sizeof(std::uint32_t) + 1);
    Reach(++depth);
    ValueMap map;
    map.reserve(std::min(count, LargestReserve));
    for (std::size_t i = 0; i < count; ++i) {
        // Read in a statement of its own, since C++ doesn't fix the order in which arguments are
        // evaluated.
        auto name = TakeText();
        map.emplace_back(std::move(name), ReadValue());
    }
    --depth;
    return map;
}

Value ValueReader::ReadRecord() {
    const std::size_t number = Take<std::uint32_t>();
    if (number < records.size()) {
        const auto& [record, height] = records[number];
        if (height == Open) throw Damaged("a record contains itself");
        // Not only the nesting in the file counts: a long chain of records would be destroyed recursively.
        Reach(depth + height);
        return record ? Value(record) : Value();
    }
    // New records count up by one: with three known, 3 starts the next and 4 throws.
    if (number > records.size()) throw Damaged("a record comes out of turn");

    const auto type = TakeText();
    const auto record = RecordType::Make(type);
    if (!record) Log::Warning("the game has no record " + type + "; it is left out");
    // Entered before its fields are read, so that a reference to it from inside finds it Open. An
    // unknown type takes its number too, or later numbers would point at the wrong records.
    records.push_back({record});

    const int outerDeepest = std::exchange(deepest, depth);
    auto map = ReadMap();
    // Only what lies below this record counts, as `deepest` started again at `depth`: from depth 2
    // down to level 5 the height is 3. Inner records may have moved the vector's items, so it is
    // indexed afresh.
    records[number].height = deepest - depth;
    deepest = std::max(deepest, outerDeepest);
    // The fields of an unknown record had to be read all the same, to get past them.
    if (!record) return {};

    Fields fields(Fields::Mode::Read, map);
    Guarded(nullptr, type.c_str(), [&] { record->Visit(fields); });
    loaded.push_back(record.get());
    return record;
}

}  // namespace Engine
