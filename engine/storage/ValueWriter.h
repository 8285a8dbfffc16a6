#pragma once

#include <string_view>
#include <unordered_map>

#include "engine/storage/Value.h"

namespace Engine {

/// Appends values to bytes: the kind's number, then its content; lengths and counts are 32-bit.
class ValueWriter {
public:
    explicit ValueWriter(Bytes& bytes) : bytes(bytes) {}
    void Write(const Value& value);

private:
    struct Written {
        std::shared_ptr<Record> record;  // kept, so that no other one gets its address meanwhile
        std::uint32_t number;
        int height = Open;  // how many levels lie below it
    };
    static constexpr int Open = -1;

    void Put(const void* data, std::size_t size);
    template <class T>
    void Put(const T& plain) {
        Put(&plain, sizeof(T));
    }
    void PutKind(std::size_t kind) { bytes.push_back(static_cast<std::uint8_t>(kind)); }
    void PutCount(std::size_t count) { Put(static_cast<std::uint32_t>(count)); }
    void PutText(std::string_view text);
    void PutList(const ValueList& list);
    void PutMap(const ValueMap& map);
    void PutRecord(const std::shared_ptr<Record>& record);
    void Refuse(const std::string& reason);

    Bytes& bytes;
    std::unordered_map<const Record*, Written> records;
    std::size_t mostFields = 8;
    int depth = 0;
    int deepest = 0;
};

}  // namespace Engine
