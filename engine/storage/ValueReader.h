#pragma once

#include <cstring>
#include <stdexcept>
#include <vector>

#include "engine/storage/Value.h"

namespace Engine {

/// Reads what ValueWriter wrote, and trusts none of it.
class ValueReader {
public:
    class Damaged : public std::runtime_error {
    public:
        using std::runtime_error::runtime_error;
    };

    ValueReader(const std::uint8_t* begin, const std::uint8_t* end) : at(begin), end(end) {}
    /// All the bytes as one value; throws Damaged.
    Value ReadAll();

private:
    struct Read {
        std::shared_ptr<Record> record;  // none for a type that the game no longer has
        int height = Open;
    };
    static constexpr int Open = -1;

    Value ReadValue();
    Value ReadRecord();
    ValueList ReadList();
    ValueMap ReadMap();
    template <class T>
    T Take() {
        T plain;
        std::memcpy(&plain, TakeBytes(sizeof(T)), sizeof(T));
        return plain;
    }
    const std::uint8_t* TakeBytes(std::size_t size);
    /// Throws for more items than the remaining bytes can hold.
    std::size_t TakeCount(std::size_t leastSize);
    std::string TakeText();
    void Reach(int level);

    const std::uint8_t* at;
    const std::uint8_t* end;
    std::vector<Read> records;
    std::vector<Record*> loaded;  // inner ones first
    int depth = 0;
    int deepest = 0;
};

}  // namespace Engine
